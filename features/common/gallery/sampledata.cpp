#include "sampledata.h"

static QCoro::Task<bool> fetchSample(bool comes)
{
    co_return comes;
}

SampleData::SampleData(QObject *parent) : QObject(parent)
{
    m_empty->run(fetchSample, true);
    m_failed->run(fetchSample, false);
}
