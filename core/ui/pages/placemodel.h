#pragma once

#include "recordmodel.h"

#include <QQmlParserStatus>

class Places;

/// The views of one place, as they come and go.
class PlaceModel : public RecordModel, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(QString place MEMBER m_place NOTIFY wishChanged)
    /// Only the view of this id, if any is named.
    Q_PROPERTY(QString only MEMBER m_only NOTIFY wishChanged)

public:
    using RecordModel::RecordModel;

Q_SIGNALS:
    void wishChanged();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    void update();

    const Places *m_places = nullptr;
    QString m_place;
    QString m_only;
};
