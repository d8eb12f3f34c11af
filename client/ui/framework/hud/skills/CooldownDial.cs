using System.Globalization;
using Engine.UI;

namespace Client.UI;

/// <summary>The shade and the seconds on a button while its skill cools down. The text is only set when it changes.</summary>
internal sealed class CooldownDial(Image? shade, Label? seconds)
{
    private const float SecondsPerMillisecond = 0.001f;

    /// <summary>The cooldown that was shown last.</summary>
    private int m_CdId;

    /// <summary>The number that is written, and whether it has a decimal place. Null at first.</summary>
    private (int Tenths, bool ShowsTenths)? m_Written;

    /// <summary>True while a cooldown is shown. Whoever notices its end plays the effect.</summary>
    public bool IsRunning { get; private set; }

    public static float SecondsLeft(SkillCDModule cooldowns, int cdId) => MathF.Max((float)(cooldowns.GetSkillCD(cdId) - Time.Now), 0);

    /// <summary>From 1 at the start of a cooldown to 0 at its end.</summary>
    public static float PartLeft(SkillCDModule cooldowns, int cdId)
        => cooldowns.GetCDTotalTime(cdId) * SecondsPerMillisecond is > 0 and var total ? SecondsLeft(cooldowns, cdId) / total : 0;

    /// <summary>Shows the cooldown of a slot, or the time until its next use. If the slot is ready, returns false and changes nothing.</summary>
    public bool ShowWait(SkillSlot slot, SkillCDModule cooldowns)
    {
        int cdId = slot.GetCDId();

        // The slot has another skill now. The old skill's cooldown hasn't ended, so the effect for its end must not be played.
        if (cdId != m_CdId)
            Hide();
        m_CdId = cdId;
        bool isEmpty = slot.left_use_count < 1;
        if (!isEmpty && !cooldowns.IsInCDStatus(cdId))
            return false;
        float fill = MathF.Max(PartLeft(cooldowns, cdId), isEmpty ? slot.GetRestorePercent() : 0);
        Show(fill, MathF.Ceiling(SecondsLeft(cooldowns, cdId)));
        return true;
    }

    /// <param name="number">Written with one decimal place when <paramref name="showsTenths"/>; a whole 0 is not written.</param>
    public void Show(float fill, float number, bool showsTenths = false)
    {
        IsRunning = true;
        shade?.Owner.SetActive(true);
        shade?.FillAmount = fill;

        int tenths = showsTenths ? (int)MathF.Round(number * 10) : (int)MathF.Round(number) * 10;
        if (m_Written == (tenths, showsTenths))
            return;
        m_Written = (tenths, showsTenths);
        seconds?.Text = (tenths / 10f).ToString(showsTenths ? "0.0" : "#", CultureInfo.InvariantCulture);
    }

    /// <summary>Empties the shade and the text. The end of the cooldown can still be noticed.</summary>
    public void Blank()
    {
        m_Written = null;
        shade?.FillAmount = 0;
        seconds?.Text = "";
    }

    public void Hide()
    {
        IsRunning = false;
        shade?.Owner.SetActive(false);
        Blank();
    }
}
