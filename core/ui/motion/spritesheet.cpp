#include "spritesheet.h"

#include "app/app.h"
#include "assets/assetmanager.h"
#include "foundation/log.h"
#include "ui/painted/picturestore.h"
#include "ui/painted/texture.h"

#include <QFile>
#include <QSGImageNode>

using namespace Qt::StringLiterals;

SpriteSheet SpriteSheet::read(const Json &json)
{
    struct Frame {
        int number;
        QRectF area;
    };
    QList<Frame> found;
    for (const auto &[name, area] : json["frames"].members()) {
        const auto number = name.section(u'_', -1).toInt();
        found.append({number, {area.at(0).toReal(), area.at(1).toReal(), area.at(2).toReal(), area.at(3).toReal()}});
    }
    std::ranges::stable_sort(found, {}, &Frame::number);

    SpriteSheet sheet{.size = QSize(int(json["size"].at(0).toInteger()), int(json["size"].at(1).toInteger()))};
    for (const auto &frame : found)
        sheet.frames += frame.area;
    return sheet;
}

SpriteSheet SpriteSheet::at(const QString &address, const AssetManager &assets)
{
    const auto *data
        = assets.catalog()->find(address, Asset::Type::Data, SkinManager::activeSkin(), SkinManager::fallbackSkin());
    QFile file(data ? data->file : QString());
    auto sheet = file.open(QIODevice::ReadOnly) ? read(Json::parse(file.readAll())) : SpriteSheet();
    if (sheet.frames.isEmpty())
        Log::warning(u"There is no sprite sheet at "_s + address, "skinables");
    return sheet;
}

SpriteSheetAnimator::SpriteSheetAnimator(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    m_clock.setTimerType(Qt::PreciseTimer);
    setFps(m_fps);
    connect(&m_clock, &QTimer::timeout, this, &SpriteSheetAnimator::advance);
}

void SpriteSheetAnimator::setAddress(const QString &address)
{
    if (std::exchange(m_address, address) == address)
        return;
    Q_EMIT addressChanged();
    if (isComponentComplete())
        load();
}

void SpriteSheetAnimator::setColorAddress(const QString &address)
{
    if (std::exchange(m_colorAddress, address) == address)
        return;
    Q_EMIT colorAddressChanged();
    if (isComponentComplete())
        load();
}

void SpriteSheetAnimator::setFps(int fps)
{
    m_fps = qMax(1, fps);
    m_clock.setInterval(1000 / m_fps);
    Q_EMIT fpsChanged();
    Q_EMIT sheetChanged();
}

void SpriteSheetAnimator::setLooping(bool looping)
{
    if (std::exchange(m_looping, looping) == looping)
        return;
    Q_EMIT isLoopingChanged();
    if (looping && m_animateOnAwake && isComponentComplete())
        animate();
}

qreal SpriteSheetAnimator::playTime() const
{
    return m_sheet.frames.isEmpty() ? 1 : qreal(m_sheet.frames.size()) / m_fps;
}

void SpriteSheetAnimator::componentComplete()
{
    QQuickItem::componentComplete();
    auto &assets = App::of(qmlEngine(this)).get<AssetManager>();
    connect(&assets, &AssetManager::catalogChanged, this, [this] {
        if (m_sheet.frames.isEmpty())
            load();
    });
    if (m_animateOnAwake)
        animate();
    load();
}

void SpriteSheetAnimator::load()
{
    const auto &assets = App::of(qmlEngine(this)).get<AssetManager>();
    m_wanted = m_address;
    if (m_address.isEmpty()) {
        // A run waits for the next address.
        m_clock.stop();
        m_sheet = SpriteSheet();
        m_image = QImage();
        Q_EMIT sheetChanged();
        showFrame(-1);
        return;
    }
    if (assets.comesLater(m_address))
        return;
    const auto sheet = SpriteSheet::at(m_address, assets);
    if (sheet.frames.isEmpty()) {
        setSheet({}, {});
        return;
    }
    const auto tint = m_colorAddress.isEmpty() ? QColor() : assets.color(m_colorAddress);
    const auto paint = [painter = assets.painter(), address = m_address, size = sheet.size, tint] {
        const auto picture = painter.picture(address, size);
        return tint.isValid() ? Paint::tinted(picture, tint) : picture;
    };
    m_wanted = u"sheet|%1|%2|%3"_s.arg(m_address.toLower(), SkinManager::activeSkin(),
                                       tint.isValid() ? tint.name() : QString());
    PictureStore::request({m_wanted, paint}, this, [this, sheet, key = m_wanted](const QImage &image) {
        if (key == m_wanted)
            setSheet(image.isNull() ? SpriteSheet() : sheet, image);
    });
}

void SpriteSheetAnimator::setSheet(const SpriteSheet &sheet, const QImage &image)
{
    m_wanted.clear();
    m_sheet = sheet;
    m_image = image;
    Q_EMIT sheetChanged();
    if (sheet.frames.isEmpty()) {
        m_clock.stop();
        showFrame(-1);
        if (std::exchange(m_playing, false)) {
            Q_EMIT isPlayingChanged();
            Q_EMIT animationFinished();
        }
        return;
    }
    setImplicitSize(sheet.frames.first().width(), sheet.frames.first().height());
    const int last = int(sheet.frames.size()) - 1;
    showFrame(std::exchange(m_lastFrameWanted, false) || m_step < 0 ? last : 0);
    if (m_playing)
        m_clock.start();
}

void SpriteSheetAnimator::animate(bool startFromLastPlayingFrame)
{
    run(1, startFromLastPlayingFrame ? m_resumeAt : 0);
}

void SpriteSheetAnimator::animateBackwards()
{
    run(-1, int(m_sheet.frames.size()) - 1);
}

void SpriteSheetAnimator::run(int step, int from)
{
    m_step = step;
    setPlaying(true);
    if (!m_sheet.frames.isEmpty()) {
        showFrame(from % int(m_sheet.frames.size()));
        m_clock.start();
    }
}

void SpriteSheetAnimator::advance()
{
    const int count = int(m_sheet.frames.size());
    const int next = m_frame + m_step;
    if (next >= 0 && next < count) {
        showFrame(next);
    } else if (m_looping) {
        showFrame(m_step > 0 ? 0 : count - 1);
    } else {
        stopAnimation();
        Q_EMIT animationFinished();
    }
}

void SpriteSheetAnimator::stopAnimation(bool resetToFirstFrame)
{
    m_clock.stop();
    setPlaying(false);
    if (resetToFirstFrame && !m_sheet.frames.isEmpty())
        showFrame(0);
}

void SpriteSheetAnimator::showLastFrame()
{
    m_lastFrameWanted = m_sheet.frames.isEmpty();
    if (!m_lastFrameWanted)
        showFrame(int(m_sheet.frames.size()) - 1);
}

void SpriteSheetAnimator::showFrame(int frame)
{
    if (m_step > 0 && m_playing && frame >= 0)
        m_resumeAt = frame;
    update();
    if (std::exchange(m_frame, frame) != frame)
        Q_EMIT frameChanged();
}

void SpriteSheetAnimator::setPlaying(bool playing)
{
    if (std::exchange(m_playing, playing) != playing)
        Q_EMIT isPlayingChanged();
}

void SpriteSheetAnimator::itemChange(ItemChange change, const ItemChangeData &data)
{
    QQuickItem::itemChange(change, data);
    if (change != ItemVisibleHasChanged || !isComponentComplete())
        return;
    if (!data.boolValue && m_looping)
        m_clock.stop(); // nobody waits for its end
    else if (data.boolValue && m_animateOnAwake)
        animate();
    else if (data.boolValue && m_playing && !m_sheet.frames.isEmpty())
        m_clock.start();
}

namespace {

struct SheetNode : QSGNode {
    std::shared_ptr<QSGTexture> texture;
    qint64 image = 0;
    QSGImageNode *frame = nullptr;
};

} // namespace

QSGNode *SpriteSheetAnimator::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    if (m_frame < 0 || m_image.isNull()) {
        delete node;
        return nullptr;
    }
    auto *sheet = node ? static_cast<SheetNode *>(node) : new SheetNode;
    if (std::exchange(sheet->image, m_image.cacheKey()) != m_image.cacheKey())
        sheet->texture = sharedTexture(window(), m_image);
    const bool isNew = !sheet->frame;
    if (isNew) {
        sheet->frame = window()->createImageNode();
        sheet->frame->setFlag(QSGNode::OwnedByParent);
    }
    const auto source = m_sheet.frames[m_frame];
    QRectF area({}, source.size().scaled(size(), Qt::KeepAspectRatio));
    area.moveCenter(boundingRect().center());
    sheet->frame->setTexture(sheet->texture.get());
    sheet->frame->setFiltering(QSGTexture::Linear);
    sheet->frame->setRect(area);
    sheet->frame->setSourceRect(source);
    if (isNew)
        sheet->appendChildNode(sheet->frame);
    return sheet;
}
