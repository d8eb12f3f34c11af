/*
 * Shows pets with and without an ultimate skill in one slot, one after the other, and reads the
 * countdown text after a frame each time.
 */
using Client.UI;
using Engine;
using Engine.UI;

namespace Tests;

public sealed class PetSlotTests : IDisposable
{
    private const int Fox = 7001, Fawn = 7002, FoxFire = 9001;

    private readonly EntityFixture _entities = new($$"""
        CfgPetSheet {{Fox}} { pet_ultimate_skill { skill_id: {{FoxFire}} } }
        CfgPetSheet {{Fawn}} { }
        CfgSkillSheet {{FoxFire}} { cd_info { need_cdinfo { self_cd_id: -1 } } }
        """);

    public void Dispose() => _entities.Dispose();

    [Fact]
    public void APetWithoutAnUltimateSkillDoesNotKeepTheWaitOfTheOneBefore()
    {
        var slot = RectTransform.New("pet1");
        var dial = RectTransform.New("cd_root", RectTransform.New("Button", slot));
        RectTransform.New("cd_image", dial).Owner.AddComponent<Image>();
        var seconds = RectTransform.New("cd_time", dial).Owner.AddComponent<Label>();
        // Added last, when the dial and its label already stand under the slot.
        var item = slot.Owner.AddComponent<UIPetItem>();
        EntityFixture.Entities.userEntity!.skillCDModule!.SetSkillCD(FoxFire, timeVal: 20_000);

        List<string> shown = [];
        // Coming back to the first pet shows that its wait still runs: 20,000 milliseconds read as
        // 20, and only the pet between them leaves the text empty.
        foreach (int pet in (int[])[Fox, Fawn, Fox])
        {
            item.Refresh(pet, index: 0, showSkill: false);
            FrameLoop.RunFrame(0.01);
            shown.Add(seconds.Text);
        }
        Assert.Equal(["20", "", "20"], shown);
    }
}
