/*
 * Binds one skill button to changing skills while a cooldown runs, and notes the name of its flash
 * effect after each stretch of time.
 */
using Client.Combat;
using Client.UI;
using Engine;
using Engine.UI;

namespace Tests;

public sealed class SkillButtonTests : IDisposable
{
    private const int Star = 1, Blade = 2;

    private readonly EntityFixture _entities = new($$"""
        CfgSkillSheet {{Star}} { cd_info { need_cdinfo { self_cd_id: -1 } } ui_info { } }
        CfgSkillSheet {{Blade}} { cd_info { need_cdinfo { self_cd_id: -1 } } ui_info { } }
        """, ("fight_setting_config", """CfgFightSetting { static_setting { cd_end_effect: "ready" } }"""));

    public void Dispose() => _entities.Dispose();

    [Fact]
    public void AButtonTellsOnlyThatItsOwnSkillIsReadyAgain()
    {
        var place = RectTransform.New("skill");
        place.Owner.SetActive(false);
        var flash = RectTransform.New("ui_effect", RectTransform.New("Button", place)).Owner.AddComponent<UIFxController>();
        var button = place.Owner.AddComponent<UISkillBarItem>();
        EntityFixture.Entities.userEntity!.skillCDModule!.SetSkillCD(Star, timeVal: 2000);

        List<string> flashes = [];
        // The wait of 2 seconds goes on while the other skill is bound. After three stretches 1.5
        // seconds have passed, so neither changing skills nor coming back may flash; the last
        // second crosses the end, and only then does the effect appear.
        foreach (var (skill, seconds) in ((int, double)[])[(Star, 0.5), (Blade, 0.5), (Star, 0.5), (Star, 1)])
        {
            var slot = new SkillSlot();
            slot.Init(skill, slot: 1, left_count: 1, existTime: 0, disappearTime: 0, restoreTime: 0);
            button.Bind(slot);
            RunSeconds(seconds);
            flashes.Add(flash.m_FxName);
        }
        Assert.Equal(["", "", "", "ready"], flashes);
    }
}
