/*
 * Builds a small content package in memory and the scene object that drives the client's actor
 * managers, so that tests can load views without real assets. The constructor registers templates,
 * materials, controllers and clips under the client's own resource prefixes, starts the package
 * and then adds the updating component. The static helpers describe looks, ask the shared
 * ActorManager for views and run frames until these have loaded, so they need a live fixture. Clip
 * number n holds the hip at x = n, which lets a test read from a bone which clip is playing.
 */
using System.Numerics;
using Client.Actor;
using Client.Core;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using static Client.Actor.EActorElementType;

namespace Tests;

/// <summary>A package of tiny models: a skeleton, parts, a creature, an item, and clips of one second that hold the hip at their number.</summary>
public sealed class ActorFixture : IDisposable
{
    /// <summary>
    /// Clips run from "c0" to "c19"; a look can use only those registered here.
    /// </summary>
    public const int ClipCount = 20;

    private readonly ContentPackage _package = new();

    public ActorFixture()
    {
        _package.Add(ResourceConst.ResourceCharacterBone + "frame", Skeleton("frame"));
        _package.Add(ResourceConst.ResourceSimpleCharacter + "beast", Skeleton("beast", Dress));
        _package.Add(ResourceConst.ResourceItemPrefab + "pouch", ContentPackage.Template("pouch", Dress));
        foreach (string part in (string[])["coat", "gown", "curls", "braid", "face"])
            _package.Add(ResourceConst.ResourceCharacterMesh + part, ContentPackage.Template(part, Dress));
        _package.Add(ResourceConst.ResourceCharacterMesh + "blade", ContentPackage.Template("blade", MakeBlade));
        _package.Add(ResourceConst.ResourceMat + "silk", new Material("World/Character") { Name = "silk" });
        _package.Add(ResourceConst.ResourceActorController + "states", Controller("states"));
        // These two go in as built-in assets, without a resource prefix, unlike "states" above.
        _package.AddBuiltIn(Controller("controller1"), Controller("controller2"));
        for (int i = 0; i < ClipCount; i++)
            _package.Add($"{ResourceConst.ResourceCharacterAnim}clips/c{i}", Clip(i));
        _package.Start();
        // Registers two dye properties for the body element; the names are split by a comma.
        FaceTextureConst.AddColorTypes((int)EActorElement_Body, "_DyeColor1,_DyeColor2");
        new SceneObject("managers").AddComponent<Managers>();
    }

    public static ActorManager Actors => ActorManager.GetInstance();

    /// <summary>The keys of all kinds that somebody uses.</summary>
    public static List<string> UsedKeys => [.. ActorResManagers.Kinds.SelectMany(kind => ActorResManagers.Of(kind).GetActiveActorResKeyList()).Order()];

    /// <summary>Clip "c0" loops; the others end.</summary>
    public static CharacterResInfo Look(string body = "coat", string hair = "curls", string material = "")
    {
        // The animator name "clips" is also the folder in the keys under which the constructor
        // registers the clips, so both must change together.
        var look = new CharacterResInfo { actorBone = "frame", actorAnimator = "clips", actorController = "states", actorAnimationList = ["c0", "c1", "c2"] };
        look.SetMeshElementInfo(EActorElement_Body, body, matName: material);
        look.SetMeshElementInfo(EActorElement_Hair, hair);
        return look;
    }

    public static SimpleCharacterResInfo Beast() => new("beast", "clips", "states") { actorAnimationList = ["c0"] };

    public static CharacterInstance Build(CharacterResInfo? look = null) => Built(Actors.GetCharacterInstance(look ?? Look()));

    /// <summary>
    /// Runs frames of 0.05 seconds until the view reports its resources loaded, then hands back the
    /// same view, so that a call can wrap the expression that requests it.
    /// </summary>
    public static T Built<T>(T view) where T : ActorInstance
    {
        Frames.RunUntil(view.IsLoadActorResComplete, frameTime: 0.05);
        return view;
    }

    /// <summary>
    /// Finds a part by its name under the loaded model. A view without a model or a wrong part name
    /// ends in a null reference here; a part without a renderer gives null to the caller.
    /// </summary>
    public static SkinnedRenderer Part(ActorInstance view, string name) => view.actorObj!.Transform.Find(name)!.GetComponent<SkinnedRenderer>()!;

    /// <summary>The number of the clip that the skeleton shows.</summary>
    public static float Shown(ActorInstance view) => MathF.Round(view.GetBoneByName("hip").LocalPosition.X, 2);

    public void Dispose() => _package.Dispose();

    /// <summary>
    /// Hand and head are children of the hip, so a clip that moves the hip carries both. The fill
    /// action runs last, when bones and components already exist.
    /// </summary>
    private static SceneObject Skeleton(string name, Action<SceneObject>? fill = null) => ContentPackage.Template(name, root =>
    {
        var hip = new SceneObject("hip", root.Transform).Transform;
        var hand = new SceneObject("hand", hip).Transform;
        (hand.LocalPosition, hand.LocalEulerAngles) = (new Vector3(0, 1, 0.5f), new Vector3(20, 70, 0));
        var head = new SceneObject("Bip001 Head", hip).Transform;
        root.AddComponent<Animator>();
        root.AddComponent<CharacterBoneInfo>().m_CommonBoneTrans = [hand];
        root.AddComponent<BonesScaleInfo>().m_PartInfos = [new() { type = 1, bone_trans = [new() { bone_tran = head, set_y = false }] }];
        root.AddComponent<ActorLookAtTarget>().m_Bone = head;
        fill?.Invoke(root);
    });

    private static void Dress(SceneObject part)
    {
        var skin = part.AddComponent<SkinnedRenderer>();
        skin.Mesh = MeshShapes.Box(Vector3.One);
        skin.Mesh.Name = part.Name;
        skin.SharedMaterial = new Material("World/Character") { Name = part.Name };
        // The skeleton has a hand and a hip but no "tail", so binding these names also meets a
        // bone that is missing.
        part.AddComponent<BoneInfo>().m_BoneNames = ["hand", "tail", "hip"];
    }

    /// <summary>
    /// A blade has no renderer, only a grip with its own offset and rotation, listed as a common
    /// bone.
    /// </summary>
    private static void MakeBlade(SceneObject blade)
    {
        var grip = new SceneObject("grip", blade.Transform).Transform;
        (grip.LocalPosition, grip.LocalEulerAngles) = (new Vector3(0.3f, -0.2f, 0), new Vector3(90, 0, 30));
        blade.AddComponent<CharacterBoneInfo>().m_CommonBoneTrans = [grip];
    }

    private static AnimationClip Clip(int number)
    {
        var clip = new AnimationClip($"c{number}") { Length = 1, Loops = number == 0 };
        // The path "hip" is relative to the skeleton's root; renaming that bone there would leave
        // the curve without a target and Shown without a meaning.
        clip.SetCurve("hip", "localPosition.x", Curve.Constant(number));
        return clip;
    }

    private static AnimationController Controller(string controllerName)
    {
        var controller = new AnimationController(controllerName);
        controller.AddParameter("upperBodySpeed", 1);
        var body = controller.AddLayer("Base");
        // State numbers start at 1 and include MAX_STATE_NUM.
        for (int id = 1; id <= BrevanControl.MAX_STATE_NUM; id++)
            body.AddState($"State{id}", new AnimationClip($"State{id}"));
        foreach (string name in (string[])["Hit", "Action", "Action1"])
        {
            // The layer starts with weight 0 and has "Empty" as its first state, so its own clip
            // has no influence until something raises the weight and plays it.
            var layer = controller.AddLayer(name, weight: 0);
            layer.AddState("Empty");
            layer.AddState(name, new AnimationClip(name));
        }
        return controller;
    }

    /// <summary>
    /// Passes each frame's time to the pool first and then to the assembly, so both advance only
    /// while a test runs frames.
    /// </summary>
    private sealed class Managers : Component
    {
        protected override void OnUpdate()
        {
            ComponentPoolManager.GetInstance().DoUpdate(Time.Delta);
            ActorAssembleManager.GetInstance().DoUpdate(Time.Delta);
        }
    }
}
