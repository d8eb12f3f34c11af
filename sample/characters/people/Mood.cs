namespace Sample.Characters;

/// <summary>A facial expression. With 0 everywhere it is friendly and relaxed; 1 is the greatest change.</summary>
/// <param name="Shut">Closes the eyes.</param>
/// <param name="Beam">Curves closed eyes upwards.</param>
/// <param name="Frown">Lowers the inner ends of the eyebrows; negative values raise them.</param>
/// <param name="Wonder">Raises the eyebrows and eyelids.</param>
/// <param name="Open">Opens the mouth.</param>
/// <param name="Wide">Widens the mouth; negative values make it narrow.</param>
/// <param name="Smile">Raises the corners of the mouth.</param>
public readonly record struct Mood(float Shut = 0, float Beam = 0, float Frown = 0, float Wonder = 0, float Open = 0, float Wide = 0, float Smile = 0)
{
    /// <summary>
    /// The blend shapes of every head, in the order that the tables use. Lip movements use the first three, and expressions the next four. Animations
    /// use only the last three, so that they don't change what the others have set.
    /// </summary>
    public static readonly (string Name, Mood Mood)[] Shapes =
    [
        ("ah", new(Open: 1)),
        ("oh", new(Open: 0.8f, Wide: -0.6f, Smile: -0.5f)),
        ("ee", new(Open: 0.4f, Wide: 0.6f)),
        ("joy", new(Shut: 1, Beam: 1, Wonder: 0.3f, Open: 0.8f, Wide: 0.5f, Smile: 1)),
        ("anger", new(Shut: 0.15f, Frown: 1, Smile: -1.6f)),
        ("sorrow", new(Shut: 0.25f, Frown: -1, Wide: -0.2f, Smile: -1.8f)),
        ("wonder", new(Wonder: 1, Open: 0.7f, Wide: -0.6f, Smile: -0.6f)),
        ("blink", new(Shut: 1)),
        ("chatter", new(Open: 0.8f)),
        ("resolve", new(Frown: 0.8f, Smile: -0.8f)),
    ];
}
