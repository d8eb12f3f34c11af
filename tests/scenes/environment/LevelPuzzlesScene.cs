/*
 * Builds small props on the training ground and checks how the level's water, brazier and beam
 * components respond to them. A mirror is put up first and stays while the other two parts run.
 * RaiseWater follows a pool and a floating leaf up and down again, and AimBeam turns a beam
 * between two obstacles. The beam's result is read from the variable reports that the server has
 * received.
 */
using System.Collections;
using System.Numerics;
using Assets.Scripts.Art;
using Assets.Scripts.Ld;
using Client.Scene;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using PBProto;

namespace Watched;

/// <summary>Water that a brazier raises until it drowns, a beam that finds its target, and a mirror behind them.</summary>
public sealed class LevelPuzzlesScene : TrainingGroundScene
{
    /// <summary>
    /// Converted anew at each read, so a polling condition sees reports that arrive meanwhile. Key
    /// and value are joined by a space, as in "levelchecks target1".
    /// </summary>
    private List<string> Reports
        => Server.Received.Of<PBMsgSceneSetVarRequest>(SCENE_MOD_MSGID.MSGID_SCENE_SET_VAR_REQUEST).ConvertAll(report => $"{report.key} {report.value}");

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return GoTo(50, 24);
        SceneObject mirror = Box("Mirror", new(50, 11.8f, 31), new(3, 3.4f, 0.05f), Color.White, "World/Mirror");
        // Half a turn points the forward axis, which is the mirror's normal, from z = 31 back
        // towards the player at z = 24.
        mirror.Transform.EulerAngles = new Vector3(0, 180, 0);
        var reflection = mirror.AddComponent<MirrorReflection>();
        (reflection.m_MirrorNormal, reflection.m_RenderingDistance, reflection.m_ReflectLayers)
            = (MirrorReflection.EMirrorNormal.Forward, -1, Camera.Main!.CullingMask);
        yield return RaiseWater();
        yield return AimBeam();
    }

    /// <summary>
    /// The box has no collider, so callers add one where something has to touch or hit it.
    /// </summary>
    private static SceneObject Box(string name, Vector3 place, Vector3 size, Color color, string shader = "World/Lit")
    {
        var box = new SceneObject(name);
        box.Transform.Position = place;
        var renderer = box.AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (MeshShapes.Box(size), new Material(shader) { Color = color });
        return box;
    }

    private IEnumerator RaiseWater()
    {
        var water = Box("Pool", new(46, 10.1f, 28), new(3, 0.05f, 3), new Color(0.2f, 0.5f, 0.7f)).AddComponent<WaterLevelControl>();
        SceneObject leaf = Box("Leaf", new(45.4f, 10.3f, 27.4f), new(0.6f, 0.12f, 0.6f), new Color(0.2f, 0.6f, 0.2f));
        var brazier = Box("Brazier", new(46.6f, 10.5f, 28), new(0.5f, 1, 0.5f), Color.Grey).AddComponent<LdWaterControl>();
        brazier.Owner.AddComponent<BoxCollider>().IsTrigger = true;
        (brazier.water, brazier.fire) = (water.Owner, Box("Flame", new(46.6f, 11.3f, 28), new(0.3f), new Color(1, 0.55f, 0.1f)));
        brazier.fire.AddComponent<FloatingObjAnim>().rotspped = 180;
        (water.water_heights, water.ground_height, water.moveSpeed) = ([9, 9.5f, 10.1f, 11.5f], 10.3f, 1);
        (water.lotusLeafs, water.fires) = ([leaf], [brazier.Owner]);
        water.SetHeight("2;true");

        // Nothing here lights the brazier by a call. The torch is a bare trigger sphere in the
        // middle of the brazier's trigger box, and their overlap has to do it.
        var torch = new SceneObject("fire");
        torch.Transform.Position = brazier.Transform.Position;
        torch.AddComponent<SphereCollider>().IsTrigger = true;
        // The pool starts at 10.1, and of the heights given above just 11.5 lies beyond 10.8, so
        // passing that mark proves a real rise.
        yield return Within(2, () => water.Transform.Position.Y > 10.8f, "the lit brazier should raise the water");
        Watch.Check(brazier.IsOpen && leaf.Transform.Position.Y > 10.8f, "the brazier burns until the water is a whole metre up, and the leaf floats");
        yield return Watch.Picture("risen");
        yield return Within(3, () => !brazier.IsOpen && leaf.Transform.Parent == null, "the brazier should drown, and the water sink from under the leaf");
        // 10.3 is the ground_height set above: the leaf must come to rest there and not follow the
        // water further down.
        CheckNear(leaf.Transform.Position.Y, 10.3f, 0.001f, "the height of the stranded leaf");
    }

    private IEnumerator AimBeam()
    {
        var source = Box("Lantern", new(52, 11, 27), new(0.3f), Color.White).AddComponent<LdQianRu>();
        var beam = new SceneObject("Beam", source.Transform).Transform;
        // The ray is one unit long and centred at 0.5, so it reaches from 0 to 1 along the beam's
        // Z axis. The beam's Z scale is therefore its length in units.
        Box("Ray", new(0, 0, 0.5f), new(0.02f, 0.06f, 1), new Color(1, 0.95f, 0.4f)).Transform.SetParent(beam, keepWorldPlace: false);
        (source.lineList, source.judgeString) = ([beam], "target");
        Box("wall", new(52, 11, 30), Vector3.One, Color.Grey).AddComponent<BoxCollider>();
        Box("target1", new(55, 11, 27), Vector3.One, new Color(0.9f, 0.3f, 0.2f)).AddComponent<BoxCollider>();

        // At yaw 0 the beam meets the wall's near face at z = 29.5, and at 90 that of target1 at x
        // = 54.5. From (52, 27) both are 2.5 away, so one length fits all three turns. The last
        // turn takes the beam off the target again.
        foreach (float yaw in (float[])[0, 90, 0])
        {
            beam.EulerAngles = new Vector3(0, yaw, 0);
            yield return Watch.Seconds(0.3);
            CheckNear(beam.LocalScale.Z, 2.5f, 0.01f, "the length of the beam");
            if (yaw > 0)
                yield return Watch.Picture("beam");
        }

        // The pattern looks at the last two reports alone, so anything sent earlier does not
        // matter.
        yield return Watch.Until(() => Reports is [.., "levelchecks target1", "levelcheckf target1"], "the server should hear the beam come and go");
    }
}
