/*
 * Accepts requests to stop music or one sound, with empty bodies.
 */
namespace Client.Presentation;

public sealed partial class SoundManager
{
    [Pending("presentation/audio")] public void StopSceneMusic() { }
    [Pending("presentation/audio")] public void StopSound(long uid) { }
}
