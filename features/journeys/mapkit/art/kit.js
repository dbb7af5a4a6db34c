const P = require("paint");

/** One dash of a way, pointing to the right. */
const dash = (shade, face, light) =>
    P.picture(18, 14, () => {
        P.line([5, 8.5, 13, 8.5], shade, 9);
        P.line([5, 6, 13, 6], face, 8);
        P.line([5, 4.6, 13, 4.6], light, 3.4);
    });
exports["mapkit/dash done"] = dash("#7A3A00", "#FFC43A", "#FFF3B0");
exports["mapkit/dash"] = dash("#3A2A8C", "#B9A8FF", "#EDE6FF");

exports["mapkit/pin"] = P.picture(80, 100, () => {
    P.shade(40, 94, 16, 5, 0.9);
    P.at(40, 70, 1, 45, () => P.box(-14, -14, 28, 28, 4, P.down(-10, 16, ["#F0A020", "#C96A08"])));
    P.disc(40, 39, 39, P.down(0, 78, ["#FFF3B0", "#FFC43A", "#E08A12"]));
    P.disc(40, 39, 32, "#5A1E04");
});
