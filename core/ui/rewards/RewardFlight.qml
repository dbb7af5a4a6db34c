import Casino.Ui

/// One kind of reward on its way to where it is kept.
ParticleFlight {
    size: 46
    shortest: Theme.motion.fly
    longest: Theme.motion.fly
    interval: Theme.motion.flyStep
    spread: 24
    noise: 30
    scales: [0.3, 1.6, 0.3]
}
