using System.Collections;
using Engine.UI;

namespace Client.UI;

/// <summary>Reveals its label glyph by glyph, each time it shows or is asked to, and tells the scripts when all is there.</summary>
public sealed class Typewriter : Component
{
    private const float DefaultInterval = 0.1f;
    private const string EndOfTyping = "CallMethodFromCS.CurContextPlayEnd";

    /// <summary>Seconds for each glyph.</summary>
    [Authored] public float delayBetweenSymbols = DefaultInterval;

    /// <summary>0 is silent.</summary>
    [Authored] public int audioID;

    /// <summary>The least seconds between two sounds.</summary>
    [Authored] public float aduioPlayTime = 0.2f;
    [Authored] public readonly Signal onFinished = new();

    private float m_PlayInternal = DefaultInterval;

    /// <summary>Asked for while hidden: counts for the typing that begins when it shows.</summary>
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

            // The limit is read back each frame: others raise it to skip to the end.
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
