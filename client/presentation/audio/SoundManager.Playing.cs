using System.Numerics;

namespace Client.Presentation;

public sealed partial class SoundManager
{
    /// <summary>Plays a configured sound and gives the number under which it can be stopped; -1 when nothing plays.</summary>
    public long PlaySound(int soundID, bool isUser, object? ownerEntity = null, Vector3 pos = default, Action? playSoundEnd = null, int srcEntityId = 0, bool smooth = false) => -1;

    public void ChangeToAudioMixerSnapshot(string name, float timeToReach) { }
}
