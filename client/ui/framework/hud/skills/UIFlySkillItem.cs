/*
 * Reads the time left from the user's cooldown module in each update and draws it with a
 * CooldownDial, using the cooldown ID and length that Init stored.
 */
using Engine.UI;

namespace Client.UI;

/// <summary>Shows the cooldown of the flight skill on its button.</summary>
public sealed class UIFlySkillItem : Component
{
    private CooldownDial? m_Cooldown;
    private int m_CDId;
    private float m_MaxCDTime;

    /// <param name="cdTime">The whole cooldown in seconds.</param>
    public void Init(int cdId, float cdTime)
    {
        m_CDId = cdId;
        m_MaxCDTime = cdTime;
        HideCDUI();
    }

    public void HideCDUI() => m_Cooldown?.Hide();

    protected override void OnCreated()
    {
        m_Cooldown = new CooldownDial(this.Part<Image>("cd_image"), this.Part<Label>("cd_time"));
        HideCDUI();
    }

    protected override void OnUpdate()
    {
        if (m_Cooldown == null || EntityManager.GetInstance().userEntity?.skillCDModule is not { } cooldowns)
            return;
        float left = CooldownDial.SecondsLeft(cooldowns, m_CDId);
        // With 4.4 of 20 seconds left the shade is 0.22 and the text "4"; at 0.84 it is "0.8". A
        // length of 0 leaves the shade empty instead of dividing by it.
        if (left > 0)
            m_Cooldown.Show(m_MaxCDTime > 0 ? left / m_MaxCDTime : 0, left, showsTenths: left <= 1);
        else if (m_Cooldown.IsRunning)
            HideCDUI();
    }
}
