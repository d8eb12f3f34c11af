namespace Client.UI;

/// <summary>Sends each flap of a row to any symbol but its first, which is the blank.</summary>
public sealed class FlipRandomSentence : Component
{
    [Authored] public FlipBase?[] countText = [];

    [Callable]
    public void StartRandom()
    {
        foreach (var place in countText)
            place.OrNull()?.ChangeToCountIndex(GameRandom.Range(1, place!.contentText.Length), isFastSpeed: false);
    }
}
