namespace Client.UI;

/// <summary>Sets each display of a row to a random symbol. The first symbol is left out, because it is blank.</summary>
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
