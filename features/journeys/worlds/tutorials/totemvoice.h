#pragma once

#include "foundation/scope.h"

#include <QDeadlineTimer>
#include <QObject>
#include <QRandomGenerator>
#include <QtQml/qqmlregistration.h>

/// The babble of the totem: made-up syllables, each with the mouth that speaks it.
class TotemVoice : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    /// "nomouth" while it is silent.
    Q_PROPERTY(QString mouth READ mouth NOTIFY mouthChanged)
    Q_PROPERTY(bool talking READ isTalking NOTIFY talkingChanged)
    /// The feature whose volume counts.
    Q_PROPERTY(QString feature MEMBER m_feature NOTIFY optionsChanged)
    /// For playVoice(): a sound for each letter, or one after the other.
    Q_PROPERTY(TotemVoice::Style style MEMBER m_style NOTIFY optionsChanged)
    Q_PROPERTY(bool randomSounds MEMBER m_randomSounds NOTIFY optionsChanged)
    Q_PROPERTY(bool randomPitch MEMBER m_randomPitch NOTIFY optionsChanged)

public:
    enum class Style { CharByChar, SoundAfterSound };
    Q_ENUM(Style)

    struct Syllable {
        const char *sound;
        const char *mouth;
    };

    using QObject::QObject;

    QString mouth() const { return m_mouth; }
    bool isTalking() const { return m_talking; }

    /// Talks for so many seconds, and goes on when it is talking already.
    Q_INVOKABLE void startTalking(double seconds);
    Q_INVOKABLE void stopTalking();
    /// One syllable of that mouth, or any.
    Q_INVOKABLE void playVoice(const QString &mouth);

    /// Never the mouth that has just spoken.
    static const Syllable &nextSyllable(const QString &lastMouth, QRandomGenerator &random);

Q_SIGNALS:
    void mouthChanged();
    void talkingChanged();
    void optionsChanged();

private:
    QCoro::Task<> babble(Scope &scope);
    void play(const Syllable &syllable, double volume, double pitch);
    void setMouth(const QString &mouth);
    void setTalking(bool talking);

    QString m_mouth = QStringLiteral("nomouth");
    bool m_talking = false;
    QString m_feature;
    Style m_style = Style::CharByChar;
    bool m_randomSounds = false;
    bool m_randomPitch = false;
    QDeadlineTimer m_sentence; // that is being spoken
    QDeadlineTimer m_sound;
    std::unique_ptr<Scope> m_speech;
};
