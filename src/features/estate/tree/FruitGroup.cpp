/*
 * Hands the model's fruits to the slots of the tree. update deals them out by position; the two
 * other methods go by the id of the fruit a slot already holds, so they pass over empty slots.
 */
#include "features/estate/tree/FruitGroup.h"

#include "game/state/estate/DongfuConstant.h"
#include "game/state/estate/DongfuModel.h"

namespace features::estate {

FruitGroup::FruitGroup(const Skin& container) {
  // k names the place in the skin and also tells the slot which opening condition to show.
  for (int k = 1; k <= DongfuConstant::FRUIT_TOTAL_COUNT; ++k)
    _slots.push_back(container.widget<FruitComp>("seed" + std::to_string(k), true, k));
}

void FruitGroup::update() {
  const DongfuModel::Fruits fruits = DongfuModel::instance()->fruitList();
  for (std::size_t i = 0; i < _slots.size(); ++i)
    _slots[i]->update(i < fruits.size() ? fruits[i] : nullptr);
}

void FruitGroup::updateFruit() {
  for (const Ref<FruitComp>& slot : _slots) {
    if (!slot->data()) continue;
    // A fruit that the model no longer holds leaves its slot unchanged.
    if (const Ref<Fruit> held = DongfuModel::instance()->getFruit(slot->data()->fruitId))
      slot->update(held);
  }
}

void FruitGroup::updateReplaceFruit() {
  const Ref<DongfuModel> model = DongfuModel::instance();
  for (const Ref<FruitComp>& slot : _slots) {
    if (slot->data() && slot->data()->fruitId == model->oldFruitId())
      return slot->update(model->replaceFruit());
  }
}

}  // namespace features::estate
