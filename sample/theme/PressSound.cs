using Engine;
using Engine.Audio;
using Engine.UI;

namespace Sample.Theme;

/// <summary>Lets the button on its object be heard. The sound outlives the panel that the press closes.</summary>
public sealed class PressSound : Component
{
    private const float Volume = 0.5f;

    private static AudioSource? s_player;

    [Authored] private AudioClip? _clip;

    protected override void OnCreated() => GetComponent<Button>()?.Clicked.Add(Play);

    private void Play()
    {
        if (!_clip.IsAlive())
            return;
        if (!s_player.IsAlive())
        {
            s_player = new SceneObject("Sounds of the interface").AddComponent<AudioSource>();
            s_player.Owner.SurviveSceneChange();
        }
        s_player.PlayOnce(_clip, Volume);
    }
}
