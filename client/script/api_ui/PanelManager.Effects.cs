using Engine.Animation;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Effects, emoji, animations and typewriters. With an empty name, the widget plays the one that it already has.</summary>
public partial class PanelManager
{
    public static void PlayUIParticle(WidgetAddress effect, string? name) => PlayEffect(effect.Effect, name, restart: true);

    public static void PlayUIParticleNoRestart(WidgetAddress effect, string? name) => PlayEffect(effect.Effect, name, restart: false);

    public static void RemoveUIParticle(WidgetAddress effect) => effect.Effect?.Stop();

    public static void ClearUIParticle(WidgetAddress effect) => effect.Effect?.Clear();

    public static void PreloadUIParticle(WidgetAddress effect) => effect.Effect?.PreloadFx();

    public static void ChangeUIParticleDepth(WidgetAddress effect, int depth) => effect.Effect?.ChangeDepth(depth);

    public static void OnlySetJianpoEffect(int id) => SolenUISceneManager.GetInstance().OnlySetJianpoEffect(id);

    public static void PlayUIEmoji(WidgetAddress emoji, string? name, float duration)
    {
        if (string.IsNullOrEmpty(name))
            EmojiAt(emoji)?.Play(duration);
        else
            EmojiAt(emoji)?.Play(name, duration);
    }

    public static void RemoveUIEmoji(WidgetAddress emoji) => EmojiAt(emoji)?.Stop();

    public static void ClearUIEmoji(WidgetAddress emoji) => EmojiAt(emoji)?.Clear();

    public static void SetEmojiStopEvent(WidgetAddress emoji, ScriptFunction? luafunc) => EmojiAt(emoji)?.SetEmojiStopEvent(() => GameApi.RunLogged(luafunc?.Call()));

    /// <summary>Plays one of the animations that floating texts use, on any object.</summary>
    public static void PlayAnimationClip(int pid, int compid, string? aniName)
    {
        if (new WidgetAddress(pid, compid).Object is { } obj)
            ShowTextAnimController.PlayOn(obj, aniName);
    }

    /// <summary>With an unknown name, the animation only stops.</summary>
    public static void PlayAnimation(WidgetAddress obj, string? aniName)
    {
        if (obj.Carried<ClipPlayer>() is not { } player)
            return;
        player.Stop();
        if (string.IsNullOrEmpty(aniName))
            player.Play();
        else if (player[aniName] != null)
            player.Play(aniName);
    }

    public static void IsAnimationPlaying(WidgetAddress obj, out int playing) => playing = obj.Carried<ClipPlayer>() is { IsPlaying: true } ? 1 : 0;

    public static void StopAnimation(WidgetAddress obj) => obj.Carried<ClipPlayer>()?.Stop();

    public static void SetAnimationSpeed(WidgetAddress obj, string? aniName, float speed) => obj.Carried<ClipPlayer>()?[aniName ?? ""]?.Speed = speed;

    /// <summary>Without a name, all animations of the object are changed.</summary>
    public static void SetAnimationNormalizedTime(WidgetAddress obj, string? aniName, float normalizedTime)
    {
        foreach (var state in ClipsNamed(obj, aniName))
            state.NormalizedTime = normalizedTime;
    }

    /// <summary>The length in seconds. Without a name, that of the first animation.</summary>
    public static float GetAnimationLength(WidgetAddress obj, string? aniName) => ClipsNamed(obj, aniName).FirstOrDefault()?.Length ?? 0;

    public static void StaPlayTypewriter(WidgetAddress text) => StaPlayTypewriterWithSpeed(text, -1);

    /// <summary>The speed is in seconds per character. With 0 or less, the typewriter uses its own speed.</summary>
    public static void StaPlayTypewriterWithSpeed(WidgetAddress text, float show_speed) => text.Text?.GetComponent<Typewriter>()?.StaPlayTypewriter(show_speed);

    /// <summary>Shows only the given number of characters.</summary>
    public static void SetTypewriterCount(WidgetAddress text, int count) =>
        text.Text?.Owner.GetOrAddComponent<LimitVisibleCharacters>().visibleCharacterCount = count;

    private static UIEmojiController? EmojiAt(WidgetAddress emoji) => emoji.Panel?.GetUIEmojiControllerById(emoji.Id);

    private static void PlayEffect(UIFxController? effect, string? name, bool restart)
    {
        if (string.IsNullOrEmpty(name))
            effect?.Play(isClear: true, restart);
        else
            effect?.Play(name, restart);
    }

    private static IEnumerable<ClipState> ClipsNamed(WidgetAddress obj, string? name) =>
        obj.Carried<ClipPlayer>()?.States.Where(state => string.IsNullOrEmpty(name) || state.Name == name) ?? [];
}
