/*
 * Ties the members of the chat, friend, mail and notice records to field names and wire types.
 * Bytes, shorts and ints all widen into `int` members, while longs go into doubles that start as
 * `Unset`. That value is NaN, which equals nothing, itself included, so a field that was not
 * filled is found with `std::isnan` and not with `==`.
 */
#include "records/Social.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerSocial() {
  describe<ChatVO>("com.dat.vo.ChatVO")
      .field("channel", &ChatVO::channel, Wire::Byte)
      .field("playerId", &ChatVO::playerId, Wire::Long)
      .field("playerName", &ChatVO::playerName, Wire::String)
      .field("targetId", &ChatVO::targetId, Wire::Long)
      .field("targetName", &ChatVO::targetName, Wire::String)
      .field("vipLevel", &ChatVO::vipLevel, Wire::Byte)
      .field("message", &ChatVO::message, Wire::String)
      .field("fightCapcity", &ChatVO::fightCapcity, Wire::Int)
      .field("sex", &ChatVO::sex, Wire::Byte)
      .field("level", &ChatVO::level, Wire::Short)
      .field("icon", &ChatVO::icon, Wire::Short);
  // Has no id of its own: `playerId` is what tells one friend from another.
  describe<FriendVO>("com.dat.vo.FriendVO")
      .field("playerId", &FriendVO::playerId, Wire::Long)
      .field("name", &FriendVO::name, Wire::String)
      .field("level", &FriendVO::level, Wire::Short)
      .field("fight", &FriendVO::fight, Wire::Int)
      .field("rank", &FriendVO::rank, Wire::Int)
      .field("online", &FriendVO::online, Wire::Boolean)
      .field("sended", &FriendVO::sended, Wire::Boolean);
  // Name, level, fight and rank have the same names and wire types as in `FriendVO`; an id and a
  // date take the place of the two flags.
  describe<FriendNaili>("com.dat.vo.FriendNaili")
      .field("id", &FriendNaili::id, Wire::Long)
      .field("playerId", &FriendNaili::playerId, Wire::Long)
      .field("name", &FriendNaili::name, Wire::String)
      .field("level", &FriendNaili::level, Wire::Short)
      .field("fight", &FriendNaili::fight, Wire::Int)
      .field("rank", &FriendNaili::rank, Wire::Int)
      .field("sendDate", &FriendNaili::sendDate, Wire::Long);
  // `message` arrives as one string, still joined by "_"; it is not split here.
  describe<Mail>("com.dat.vo.Mail")
      .field("id", &Mail::id, Wire::Long)
      .field("senderId", &Mail::senderId, Wire::Long)
      .field("senderName", &Mail::senderName, Wire::String)
      .field("mailType", &Mail::mailType, Wire::Byte)
      .field("templateId", &Mail::templateId, Wire::Byte)
      .field("message", &Mail::message, Wire::String)
      .field("state", &Mail::state, Wire::Byte)
      .field("createDate", &Mail::createDate, Wire::Long);
  // Carries its whole text, so unlike `Mail` it needs no template id.
  describe<Notice>("com.dat.vo.Notice")
      .field("title", &Notice::title, Wire::String)
      .field("content", &Notice::content, Wire::String)
      .field("createDate", &Notice::createDate, Wire::Long);
  // The parts of `content` are joined by "|", where `Mail` and `RecordInfoVO` use "_", so the
  // three cannot share one separator.
  describe<Broadcast>("com.dat.vo.Broadcast")
      .field("id", &Broadcast::id, Wire::Byte)
      .field("content", &Broadcast::content, Wire::String);
  // `reportId` is an int on the wire and starts at 0, unlike the long ids of the other records
  // here, which start as NaN.
  describe<RecordInfoVO>("com.dat.vo.RecordInfoVO")
      .field("templateId", &RecordInfoVO::templateId, Wire::Byte)
      .field("info", &RecordInfoVO::info, Wire::String)
      .field("reportId", &RecordInfoVO::reportId, Wire::Int)
      .field("createTime", &RecordInfoVO::createTime, Wire::Long);
}

}  // namespace records
