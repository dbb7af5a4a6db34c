#include "totemvoice.h"

#include "app/app.h"
#include "foundation/log.h"
#include "ui/audio/sounds.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

constexpr TotemVoice::Syllable syllables[] = {
    {"voice-ba", "BMP"},         {"voice-bal", "BMP"},       {"voice-bao", "BMP"},         {"voice-bem", "BMP"},
    {"voice-boli", "BMP"},       {"voice-map", "BMP"},       {"voice-bula", "CDGKNSTXYZ"}, {"voice-dab", "CDGKNSTXYZ"},
    {"voice-gap", "CDGKNSTXYZ"}, {"voice-gu", "CDGKNSTXYZ"}, {"voice-gut", "CDGKNSTXYZ"},  {"voice-hail", "TH"},
    {"voice-heh", "TH"},         {"voice-tah", "TH"},        {"voice-tap", "TH"},          {"voice-los", "L"},
    {"voice-o", "OU"},           {"voice-ola", "OU"},        {"voice-sob", "OU"},          {"voice-su", "OU"},
    {"voice-uat", "OU"},         {"voice-wat", "QW"},
};
constexpr double syllableLength = 180; // milliseconds, as the notes have it

double between(double from, double to)
{
    return from + QRandomGenerator::global()->generateDouble() * (to - from);
}

std::chrono::milliseconds sentenceBreak()
{
    return std::chrono::milliseconds(qRound(between(500, 1000)));
}

} // namespace

const TotemVoice::Syllable &TotemVoice::nextSyllable(const QString &lastMouth, QRandomGenerator &random)
{
    const auto *syllable = &syllables[0];
    do
        syllable = &syllables[random.bounded(int(std::size(syllables)))];
    while (lastMouth == QLatin1StringView(syllable->mouth));
    return *syllable;
}

void TotemVoice::startTalking(double seconds)
{
    m_sentence.setRemainingTime(qint64(seconds * 1000));
    if (std::exchange(m_talking, true))
        return;
    Q_EMIT talkingChanged();
    m_speech = std::make_unique<Scope>();
    start(babble(*m_speech));
}

void TotemVoice::stopTalking()
{
    setTalking(false);
    setMouth(u"nomouth"_s);
    if (m_speech)
        m_speech->cancel();
}

QCoro::Task<> TotemVoice::babble(Scope &scope)
{
    auto *random = QRandomGenerator::global();
    QString last;
    int spoken = 0, breath = random->bounded(5, 15);
    for (;;) {
        if (m_sentence.hasExpired()) {
            co_await scope.delay(sentenceBreak());
            if (m_sentence.hasExpired()) // else the next sentence has begun
                break;
        }
        if (spoken == breath) {
            spoken = 0;
            breath = random->bounded(5, 15);
            setMouth(u"R"_s);
            co_await scope.delay(sentenceBreak());
            continue;
        }
        const auto &syllable = nextSyllable(last, *random);
        last = QString::fromLatin1(syllable.mouth);
        ++spoken;
        play(syllable, between(.9, 1.1), between(.9, 1.1));
        const std::chrono::milliseconds half(qRound(syllableLength * between(.9, 1.1) / 2));
        setMouth(last);
        co_await scope.delay(half);
        setMouth(random->bounded(5) < 4 ? u"R"_s : u"L"_s);
        co_await scope.delay(half);
    }
    setMouth(u"nomouth"_s);
    setTalking(false);
}

void TotemVoice::playVoice(const QString &mouth)
{
    if (m_style == Style::SoundAfterSound && !m_sound.hasExpired())
        return;
    const auto known = std::ranges::find_if(
        syllables, [&mouth](const Syllable &one) { return mouth == QLatin1StringView(one.mouth); });
    if (known == std::end(syllables) && !m_randomSounds) {
        Log::warning(u"Voice not found! - Skin (%1)"_s.arg(mouth), "journey-worlds");
        return;
    }
    m_sound.setRemainingTime(qint64(syllableLength));
    play(m_randomSounds ? nextSyllable({}, *QRandomGenerator::global()) : *known, 1,
         m_randomPitch ? between(.9, 1.1) : 1);
}

void TotemVoice::play(const Syllable &syllable, double volume, double pitch)
{
    const auto address = u"journeyworlds/voice/"_s + QLatin1StringView(syllable.sound);
    if (const auto *engine = qmlEngine(this))
        App::of(engine).get<Sounds>().playOneShot(address, AudioChannels::SFX, std::min(1.0, volume * .8), pitch,
                                                  m_feature);
}

void TotemVoice::setMouth(const QString &mouth)
{
    if (std::exchange(m_mouth, mouth) != mouth)
        Q_EMIT mouthChanged();
}

void TotemVoice::setTalking(bool talking)
{
    if (std::exchange(m_talking, talking) != talking)
        Q_EMIT talkingChanged();
}
