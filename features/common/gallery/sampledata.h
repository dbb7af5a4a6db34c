#pragma once

#include "framework/features/loading.h"

/// Data of a screen that never come, that are empty, and that fail.
class SampleData : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Loading *waiting MEMBER m_waiting CONSTANT)
    Q_PROPERTY(Loading *empty MEMBER m_empty CONSTANT)
    Q_PROPERTY(Loading *failed MEMBER m_failed CONSTANT)

public:
    explicit SampleData(QObject *parent = nullptr);

private:
    Loading *const m_waiting = new Loading(this);
    Loading *const m_empty = new Loading(this, [] { return true; });
    Loading *const m_failed = new Loading(this);
};
