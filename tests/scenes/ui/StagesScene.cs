using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Presentation;
using Client.UI;
using Engine;
using Engine.Window;

namespace Watched;

/// <summary>The player opens the wardrobe from the main interface, tries things on, and goes from there to every other stage and to the portraits.</summary>
public sealed class StagesScene : ClientScene
{
    private const int Town = 1001;

    private static SolenUISceneManager Stages => SolenUISceneManager.GetInstance();

    private static bool ShowsWorld => CameraControl.instance!.mainCamera!.Enabled;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town);
        yield return Press("MainInterfacePanel/Buttons/Wardrobe");
        yield return Wardrobe();
        yield return Portraits();
        foreach (var (show, models) in ((string, int)[])[("Beast", 1), ("Hero", 3), ("Steed", 1), ("Party", 3), ("Wedding", 2), ("PetBattle", 3)])
            yield return Visit(show, models);

        yield return Press("WardrobePanel/Heading/Close");
        yield return WaitFor("MainInterfacePanel/Buttons/Wardrobe");
        Watch.Check(ShowsWorld && !Stages.IsHaveUIScene(), "the main camera should be back");
        yield return Watch.Picture("the world again");
    }

    private IEnumerator Wardrobe()
    {
        yield return Loaded(() => Stages.GetActiveUIScene(), 1);
        Watch.Check(!ShowsWorld, "the main camera should rest");
        foreach (string thing in (string[])["Robe", "Wings", "Wreath", "Tail"])
            yield return Press($"WardrobePanel/Try/{thing}");
        yield return Loaded(() => Stages.GetActiveUIScene(), 4);
        yield return Watch.Picture("wardrobe");

        var copy = Stages.GetWardrobeScene()!.Copy!.trans!;
        var before = copy.Rotation;
        var middle = new Vector2(Display.Width, Display.Height) / 2;
        yield return Watch.Drag(middle, middle + new Vector2(120, 0));
        Watch.Check(Rotations.Angle(before, copy.Rotation) > 10, "a drag should turn the copy");

        yield return Press("WardrobePanel/Try/Deer");
        yield return Loaded(() => Stages.GetActiveUIScene(), 4);
        yield return Watch.Picture("wardrobe with the deer");
        yield return Press("WardrobePanel/Try/Deer");
        yield return Press("WardrobePanel/Try/Place");
        yield return Loaded(() => Stages.GetWardrobeScene()!.Copy!.trans!.Owner, 4);
        yield return Watch.Seconds(1);
        yield return Watch.Picture("wardrobe outdoors");
        yield return Press("WardrobePanel/Try/Place");
    }

    private IEnumerator Portraits()
    {
        // Closed while its models still load, and opened again.
        yield return Press("WardrobePanel/Shows/Collection");
        yield return WaitFor("CollectionPanel/Frames");
        Script("CollectionPanel.OnClickCloseBtn()");
        yield return Press("WardrobePanel/Shows/Collection");
        yield return WaitFor("CollectionPanel/Frames");
        var portraits = Find("CollectionPanel/Frames")!.GetComponentsInChildren<SolenUIAvatar>();
        yield return Watch.Until(() => portraits.All(one => one.actorInstance?.IsLoadActorResComplete() == true), "six portraits should load");
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("portraits");
        Watch.Check(portraits.Select(one => one.m_AvatarIndex).Order().SequenceEqual([0, 1, 2, 3, 4, 5]), "the places should have been used again");

        var place = PlaceOf(portraits[0].Owner);
        yield return Watch.Drag(place, place + new Vector2(100, 0));
        Watch.Check(Rotations.Angle(Quaternion.Identity, portraits[0].actorInstance!.trans.LocalRotation) > 30, "a drag should turn the player");
        portraits[1].SetAlpha(0.4f);
        portraits[2].SetGray(true);
        yield return Watch.Picture("turned, faded and grey");
        yield return Press("CollectionPanel/Heading/Close");
        Watch.Check(portraits.All(one => one.actorInstance == null && one.mainAvatar.avatarCamera == null), "closed portraits should hold nothing");
    }

    private IEnumerator Visit(string show, int models)
    {
        yield return Press($"WardrobePanel/Shows/{show}");
        yield return WaitFor($"{show}Panel/Heading");
        yield return Loaded(() => Stages.GetActiveUIScene(), models);
        if (Stages.GetActiveUIScene()?.GetComponent<UIWuyuangeSceneView>()?.EnemySlot is { } enemy)
        {
            yield return Watch.Until(() => !enemy.Alive, "the pets should win");
            yield return Watch.Until(() => enemy.GetHitCount == 1, "the pets should strike the next enemy");
        }
        Watch.Check(!ShowsWorld, $"the main camera should rest behind {show}");
        yield return Watch.Picture(show);
        if (show == "Hero")
            yield return OtherKinds();
        yield return Press($"{show}Panel/Heading/Close");
    }

    private IEnumerator OtherKinds()
    {
        (string Kind, string Call, int Models)[] requests =
        [
            ("clone", "Show3DModel(0, 0, 0)", 1),
            ("clone on the deer", "SetPlayerMountId(1, 0, 0, 0, 0)", 2),
            ("wings", "Show3DModel(5, 1, 0)", 1),
            ("treasure", "Show3DModel(25, 1, 0)", 1),
            ("weapon", "ShowShenBingModel(101, 0, 0)", 1),
            ("mecha", "ShowPlayerMechaModel(1, 1, 0, 1, { 9001, 9002, 9003 }, 101, 0, 1, true)", 2),
        ];
        foreach (var (kind, call, models) in requests)
        {
            Script($"LuaFramework.PanelManager.{call}");
            yield return Loaded(() => Stages.GetActiveUIScene(), models);
            yield return Watch.Picture($"kind {kind}");
        }
    }

    private IEnumerator Loaded(Func<SceneObject?> below, int least)
    {
        yield return Watch.Require(() => below()?.GetComponentsInChildren<ActorInstance>() is { } models && models.Count >= least
            && models.All(model => model.IsLoadActorResComplete()), $"{least} models should stand on {Stages.GetCurBgName()}");
        yield return Watch.Seconds(0.4);
    }
}
