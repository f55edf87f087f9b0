#pragma once

namespace records {

/// Describes every record, so that payloads, tables and stored objects can fill it.
void registerRecords();

void registerGoods();
void registerRewards();
void registerFightReport();
void registerLogin();
void registerActivities();
void registerAlliance();
void registerArena();
void registerCampaign();
void registerEstate();
void registerJourney();
void registerRecharge();
void registerSocial();

}  // namespace records
