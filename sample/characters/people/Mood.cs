namespace Sample.Characters;

/// <summary>How a face is set. All zeros are its friendly rest; 1 is as far as a feature goes.</summary>
/// <param name="Shut">The lids close.</param>
/// <param name="Beam">Closed eyes arch upwards.</param>
/// <param name="Frown">The inner ends of the brows sink; below 0 they rise.</param>
/// <param name="Wonder">Brows and lids rise.</param>
/// <param name="Open">The mouth opens.</param>
/// <param name="Wide">The mouth widens; below 0 it purses.</param>
/// <param name="Smile">The corners of the mouth rise.</param>
public readonly record struct Mood(float Shut = 0, float Beam = 0, float Frown = 0, float Wonder = 0, float Open = 0, float Wide = 0, float Smile = 0)
{
    /// <summary>
    /// The blend shapes of every head, in the order by which the tables name them. Lip sync has the first three and expressions the next four.
    /// Clips move only the last three, so that they never undo what those two set.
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
