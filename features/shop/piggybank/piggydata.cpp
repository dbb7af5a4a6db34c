#include "piggydata.h"

#include "app/player/format.h"

using namespace Qt::StringLiterals;

static constexpr int stageCount = 4;

QString PiggyStage::rewardText() const
{
    return Format::toChipString(reward);
}

PiggyData PiggyData::read(const Json &data)
{
    static const QHash<QString, State> states{
        {u"running"_s, State::Running}, {u"collectable"_s, State::Collectable}, {u"collected"_s, State::Collected}};
    static const QHash<QString, Sale> sales{{u"reward-sale"_s, Sale::Reward}, {u"payment-sale"_s, Sale::Payment}};

    const auto config = data["config"], user = data["user"], sale = data["activeSale"];
    PiggyData pig{.stage = int(std::clamp<qint64>(data["stage"].toInteger(), 0, stageCount)),
                  .progress = std::clamp(data["progress"].toReal(), 0.0, 100.0),
                  .state = states.value(data["status"].toText()),
                  .level = int(user["level"].toInteger()),
                  .stamps = int(user["stamps"].toInteger()),
                  .free = data["free"].toBool(),
                  .hammers = int(data["freeUnlockItemAmount"].toInteger()),
                  .share = int(config["initialProgress"].toInteger()),
                  .theme = config["theme"].toText(),
                  .sale = sales.value(sale["type"].toText()),
                  .saleFactor = sale["multiplier"].toReal(),
                  .saleExpires = sale["expire"].toInteger()};
    for (int stage = 1; stage <= stageCount; ++stage) {
        const auto name = QByteArray::number(stage);
        const auto costs = config["stageCosts"][name.constData()];
        pig.stages += PiggyStage{int(costs["priceCents"].toInteger()), int(costs["priceCentsWas"].toInteger()),
                                 config["stageRewards"][name.constData()].toInteger()};
    }
    return pig;
}

int PiggyData::highest() const
{
    return stage < 2 ? 0 : stage == stageCount && progress >= 100 ? stageCount : stage - 1;
}

double PiggyData::fill() const
{
    return highest() == stageCount ? 1 : (std::max(0, stage - 1) + progress / 100) / stageCount;
}

int PiggyData::multiplier() const
{
    return sale != Sale::Reward ? 1 : saleFactor == 3 ? 3 : 2;
}

QString PiggyData::currentTheme() const
{
    switch (sale) {
    case Sale::Payment:
        return u"discount"_s;
    case Sale::Reward:
        return multiplier() == 3 ? u"sale-triple"_s : u"sale-double"_s;
    case Sale::None:
        break;
    }
    return theme;
}
