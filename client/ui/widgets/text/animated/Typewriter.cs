using System.Collections;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Shows the text of its label character by character, whenever it is enabled or a script asks for it, and tells
/// the scripts when the whole text is visible.
/// </summary>
public sealed class Typewriter : Component
{
    private const float DefaultInterval = 0.1f;
    private const string EndOfTyping = "CallMethodFromCS.CurContextPlayEnd";

    /// <summary>Seconds for each character.</summary>
    [Authored] public float delayBetweenSymbols = DefaultInterval;

    /// <summary>The sound that is played while typing; 0 for none.</summary>
    [Authored] public int audioID;

    /// <summary>The minimum number of seconds between two sounds.</summary>
    [Authored] public float aduioPlayTime = 0.2f;
    [Authored] public readonly Signal onFinished = new();

    private float m_PlayInternal = DefaultInterval;

    /// <summary>The speed requested while the label was hidden. It is used when the label is shown.</summary>
    private float m_WaitingInterval;

    public bool isFinished { get; private set; }

    /// <param name="interval">Seconds for each glyph; 0 for the template's.</param>
    public void StaPlayTypewriter(float interval)
    {
        m_PlayInternal = interval > 0 ? interval : delayBetweenSymbols > 0 ? delayBetweenSymbols : DefaultInterval;
        m_WaitingInterval = IsActiveAndEnabled ? 0 : interval;
        isFinished = false;
        StopAllRoutines();
        if (IsActiveAndEnabled)
            StartRoutine(Type());
    }

    protected override void OnEnabled() => StaPlayTypewriter(m_WaitingInterval);

    protected override void OnDisabled() => StopAllRoutines();

    private IEnumerator Type()
    {
        if (GetComponent<LimitVisibleCharacters>() is { } limit && GetComponent<Label>() is { Text.Length: > 0 } label)
        {
            float timer = 0, sinceSound = aduioPlayTime;
            limit.visibleCharacterCount = 0;
            yield return null;

            // The current limit is read in every frame, because others raise it to skip to the end.
            string counted = label.Text;
            int glyphs = label.CountGlyphs();
            while (limit.visibleCharacterCount < glyphs)
            {
                timer += Time.Delta;
                sinceSound += Time.Delta;
                int due = (int)(timer / m_PlayInternal);
                if (audioID > 0 && due != limit.visibleCharacterCount && sinceSound >= aduioPlayTime)
                {
                    RunTimeDelegate.PlaySoundAction?.Invoke(audioID);
                    sinceSound = 0;
                }
                limit.visibleCharacterCount = due;
                yield return null;
                if (counted != label.Text)
                    (counted, glyphs) = (label.Text, label.CountGlyphs());
            }
            limit.visibleCharacterCount = label.Text.Length;
        }

        isFinished = true;
        onFinished.Send();
        RunTimeDelegate.CallLuaNoParamAction?.Invoke(EndOfTyping);
    }
}
