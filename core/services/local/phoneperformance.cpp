#include "phoneperformance.h"

using namespace Qt::StringLiterals;

void PhonePerformance::startTrace(const QString &name)
{
    if (m_isAllowed)
        m_phone.startTrace(name);
}

void PhonePerformance::stopTrace(const QString &name)
{
    if (m_isAllowed)
        m_phone.stopTrace(name);
}

void PhonePerformance::startMetric(const QString &id, const QString &url, const QString &method)
{
    using Method = PerformanceNativeBridge::HttpMethod;
    if (m_isAllowed)
        m_phone.startMetric(id, url, method == u"GET" ? Method::Get : Method::Post);
}

void PhonePerformance::stopMetric(const QString &id, const NetworkResult &result)
{
    if (!m_isAllowed)
        return;
    m_phone.setContentType(id, result.contentType);
    m_phone.setHttpResponseCode(id, result.httpStatus);
    m_phone.setRequestPayloadSize(id, result.requestBytes);
    m_phone.setResponsePayloadSize(id, result.answerBytes);
    m_phone.stopMetric(id);
}
