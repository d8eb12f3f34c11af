namespace Client.Combat;

/// <summary>A span of game time, from <see cref="delay"/> to <see cref="show_time"/>, in which a state's clip plays at another speed.</summary>
public record struct AnimationSpeedSetInfo(bool m_Active, double delay, float speed, double show_time);
