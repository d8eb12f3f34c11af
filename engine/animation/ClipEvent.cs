namespace Engine.Animation;

/// <summary>A call that a clip makes when it is played past a moment: a method marked as callable on the components of the playing object.</summary>
/// <param name="Time">Seconds from the start of the clip.</param>
public sealed record ClipEvent(float Time, string Method, CallArgument Argument = default);
