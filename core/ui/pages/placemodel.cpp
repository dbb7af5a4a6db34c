#include "placemodel.h"

#include "foundation/log.h"
#include "framework/features/places.h"
#include "framework/scenes/scenesmanager.h"

using namespace Qt::StringLiterals;

void PlaceModel::componentComplete()
{
    m_places = App::of(qmlEngine(this)).find<Places>();
    if (!m_places)
        return;
    setKey(u"key"_s);
    connect(m_places, &Places::changed, this, &PlaceModel::update);
    connect(this, &PlaceModel::wishChanged, this, &PlaceModel::update);
    update();
}

void PlaceModel::update()
{
    QVariantList views;
    for (const auto &view : m_places->at(m_place)) {
        if (ScenesManager::viewAt(view.view).isEmpty())
            Log::error(u"There is no view '%1' for the place '%2'"_s.arg(view.view, m_place));
        else if (m_only.isEmpty() || view.id == m_only)
            views += QVariant::fromValue(view);
    }
    setRecords(views);
}
