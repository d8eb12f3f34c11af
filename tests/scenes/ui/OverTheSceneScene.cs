/*
 * Resizes the window to a wide, a nearly square and a tall shape, and compares in each where the
 * interface puts things with where the camera sees the person they belong to. Every round checks
 * the height of the player's name, a frame that follows the bandit, and the effect of a hit. A
 * last step switches damage numbers from the scene to the screen and adds a second bandit behind
 * the player. Each round removes its frame and waits for its effect to end, so that the next one
 * does not find leftovers.
 */
using System.Collections;
using System.Numerics;
using Client.Entity;
using Client.Presentation;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;
using PBProto;

namespace Watched.UI;

/// <summary>What the interface shows over somebody in the scene is there in windows of every shape: the name, the effect of a hit, and a frame that follows.</summary>
public sealed class OverTheSceneScene : ClientScene
{
    private const int Training = 1003, Bandit = 2003;

    /// <summary>
    /// Searched anew at each use, and the first match wins. It names the bandit without doubt only
    /// while he is the one entity besides the player.
    /// </summary>
    private static BaseEntity? Other => EntityManager.GetInstance().allEntity.Find(static entity => entity != null && entity != User);

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        Server.World.Spawn(Me.Scene!, Bandit, User.position + User.forward * 4);
        yield return Watch.Require(static () => Other?.entityDisplay?.ActorInstance != null, "the bandit should come");
        yield return Settle();
        // Taken before the first resize, as the measure for all three windows.
        float height = HeightOfName();
        foreach (var (width, tall) in ((int, int)[])[(1280, 720), (960, 1080), (720, 1280)])
        {
            GameWindow.Current!.Resize(width, tall);
            yield return Watch.Seconds(0.3);
            Watch.Check(MathF.Abs(HeightOfName() - height) < 0.5f, $"{width} x {tall}: the name over the head should be {height} units high, not {HeightOfName()}");
            yield return FollowTheBandit($"{width} x {tall}");
            yield return HitTheBandit($"{width} x {tall}");
        }
        yield return HitOnTheScreen();
    }

    /// <summary>In units of the interface.</summary>
    private static float HeightOfName()
    {
        var plate = PanelManager.HeadRoot.Owner.GetComponentsInChildren<HeadInfoUpdater>().First(static plate => plate.m_EntityId == User.entityID);
        var name = plate.Owner.GetComponentsInChildren<Label>().First(static label => label.Text.Length > 0).RectTransform;
        var corners = new Vector3[4];
        name.GetWorldCorners(corners);
        // The left edge of the label in pixels, times the interface's scale. The pixels change
        // with the window, the product should not.
        return Vector2.Distance(Seen(corners[0]), Seen(corners[1])) * AutoUIScale.s_UIScreenScale;
    }

    private static Vector2 Seen(Vector3 place) => Camera.Main!.WorldToScreen(place).XY();

    private IEnumerator FollowTheBandit(string window)
    {
        var frame = RectTransform.New("frame", PanelCoreManager.m_PopRootTrans!).Owner;
        // A new object does not take over its parent's layer here, so it is copied for the same
        // camera to draw the frame.
        frame.Layer = frame.Transform.Parent!.Owner.Layer;
        frame.AddComponent<Image>();
        // The 0.5 matches the half unit that is added above the head below; change both together.
        frame.AddComponent<UIEntityFollow>().Init(Other!.entityID, 0, 0.5f, 0);
        yield return Watch.Frames(3);
        var head = Seen(Other.GetHeadPosition() + Vector3.UnitY * 0.5f);
        yield return Watch.Picture($"frame {window}");
        Watch.Check(Vector2.Distance(PlaceOf(frame), head) < 3, $"{window}: the frame should be over the head at {head}, not at {PlaceOf(frame)}");
        frame.Destroy();
    }

    private IEnumerator HitTheBandit(string window)
    {
        HeadInfoManager.GetInstance().ShowHeadInfo(User.entityID, Other!.entityID, (int)EFightDamageType.EFightDamage_NormalDamage, 123, 0, "ui_burst", 0, 0, 0);
        yield return Watch.Require(static () => Effect() != null, "the effect should be played");
        var text = SceneObject.FindComponents<UIHeadDynamicInfo>().Find(static text => text.headBarInfo != null)!;
        var (number, effect) = (Seen(text.Transform.Position), PlaceOf(Effect()!));
        Watch.Check(Vector2.Distance(number, effect) < 20, $"{window}: the effect should be at the number at {number}, not at {effect}");
        yield return Watch.Picture($"hit {window}");
        // Effect() takes the first effect it finds, so the next window must not start while this
        // one is playing.
        yield return Watch.Until(static () => Effect() == null, "the effect should end");
    }

    /// <summary>A game may have its numbers on the screen instead of in the scene.</summary>
    private IEnumerator HitOnTheScreen()
    {
        // The switch below is static and affects every number, so those of the former kind have to
        // be gone first.
        yield return Watch.Until(static () => !SceneObject.FindComponents<UIHeadDynamicInfo>().Exists(static text => text.headBarInfo != null), "the former numbers should end");
        UIHeadDynamicInfo.use_scene_info = false;
        // The first id is read before the second bandit is spawned, while Other is still
        // unambiguous. The second has to stand behind the camera, not merely behind the player.
        int before = Other!.entityID, behind = Server.World.Spawn(Me.Scene!, Bandit, User.position - User.forward * 16).Id;
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(behind)?.entityDisplay?.ActorInstance != null, "another bandit should come");
        foreach (int bandit in (int[])[before, behind])
        {
            UIHeadDynamicInfo? number = null;
            HeadInfoManager.GetInstance().ShowHeadInfo(User.entityID, bandit, (int)EFightDamageType.EFightDamage_NormalDamage, 123, 0, "", 0, 0, 0);
            yield return Watch.Require(() => (number = SceneObject.FindComponents<UIHeadDynamicInfo>().Find(text => text.entityID == bandit)) != null, "a number should rise");
            // A frame and its end pass first, so that the number has been placed before its
            // position is read.
            yield return null;
            yield return WaitForEndOfFrame.Instance;
            var place = PlaceOf(number!.Owner);
            // A point behind a camera can project to coordinates inside the window, which is what
            // would make the second number show up by mistake.
            bool isSeen = place is { X: > 0, Y: > 0 } && place.X < GameWindow.Current!.Width && place.Y < GameWindow.Current.Height;
            Watch.Check(isSeen == (bandit == before), $"only the number of the bandit before the camera should be seen, not one at {place}");
        }
        // Put back, because a static value would outlast this scene.
        UIHeadDynamicInfo.use_scene_info = true;
    }

    private static SceneObject? Effect() => SceneObject.FindComponents<UIScreenFxInfo>().FirstOrDefault()?.Owner;
}
