/*
 * Builds the preview box, shows or hides it, and takes it down again. Create stores the size,
 * hangs eight corner pieces and perhaps a model under a new box object, and settles the facing;
 * from then on Update moves that box to the aim. Whether it is seen depends on two separate flags,
 * joined in RefreshShowing. The facing, the last sheet ID and the root are static, so they outlast
 * a single preview. Destory must come before another Create on the same instance, because Create
 * replaces the box object without destroying it.
 */
using System.Numerics;
using PBProto;

namespace Client.Homeland;

/// <summary>A box of corner pieces that shows where the carried block or object would be put. Owned by the local player.</summary>
public sealed partial class PreviewObject
{
    /// <summary>
    /// Side holds the signs that AddCorners multiplies by half the box size; Turn is in degrees.
    /// The first four are the bottom corners, the last four the top ones, tipped over by 180 about
    /// z.
    /// </summary>
    private static readonly (Vector3 Side, Vector3 Turn)[] s_Corners =
    [
        (new(1, -1, 1), new(0, 0, 0)), (new(-1, -1, 1), new(0, 270, 0)), (new(-1, -1, -1), new(0, 180, 0)), (new(1, -1, -1), new(0, 90, 0)),
        (new(1, 1, 1), new(0, 90, 180)), (new(-1, 1, 1), new(0, 0, 180)), (new(-1, 1, -1), new(0, 270, 180)), (new(1, 1, -1), new(0, 180, 180)),
    ];

    private static Transform? m_PreviewObjectRootTrans;
    private static int lastSheetId;

    /// <summary>In blocks. The length lies along the box's own x, the width along its z.</summary>
    public float mLength, mWidth, mHeight;

    private SceneObject? mBoxObject;
    private ActorInstance? mActorInstance;
    private bool mActive = true;
    private bool mHide;
    private bool mWallpapper;

    /// <summary>The facing of the preview and of the next put.</summary>
    public static EDirectionType dir { get; set; }

    /// <summary>The creature row of an object; 0 for a block.</summary>
    public int sheetId { get; private set; }

    public int blockType { get; set; }
    public Transform? trans => mBoxObject.OrNull()?.Transform;

    public static void Rotate()
    {
        // Adding 3 modulo 4 steps back by one: 3 becomes 2, and 0 wraps to 3. An unknown facing
        // stays as it is.
        if (dir.IsKnown())
            dir = (EDirectionType)(((int)dir + 3) % 4);
    }

    /// <summary>The direction in which the camera looks.</summary>
    public static EDirectionType GetDirectionType() => CameraYaw switch
    {
        >= -45 and < 45 => EDirectionType.EDirection_PositiveZ,
        >= 45 and < 135 => EDirectionType.EDirection_PositiveX,
        >= -135 and < -45 => EDirectionType.EDirection_NegativeX,
        _ => EDirectionType.EDirection_NegativeZ,
    };

    public SceneObject? GetBoxObject() => mBoxObject.OrNull();

    /// <summary>
    /// A missing corner template or a model that cannot be made ends this early. The box object
    /// exists by then, but dir and lastSheetId keep their former values.
    /// </summary>
    public void Create(int length, int width, int height, int sheetId, int blockType)
    {
        (mLength, mWidth, mHeight, this.sheetId, this.blockType) = (length, width, height, sheetId, blockType);
        (mWallpapper, m_Farmland) = (false, null);
        m_PreviewObjectRootTrans = m_PreviewObjectRootTrans.OrNull() ?? ChunkManager.NewLastingRoot("PreviewObject_Root").Transform;
        mBoxObject = new SceneObject("PreviewObject", m_PreviewObjectRootTrans);
        if (Zk_ChunkResource.GetPreviewTrans() is not { } corner)
            return;

        AddCorners(corner.Owner, mBoxObject.Transform);
        if (sheetId != 0 && !AddModel(mBoxObject.Transform))
            return;

        // Carrying the same object again keeps the facing the player chose. Blocks share sheet ID
        // 0, so a change from one block to another keeps it too.
        if (sheetId != lastSheetId)
            dir = EDirectionType.EDirection_NegativeX;
        lastSheetId = sheetId;
    }

    public void Destory()
    {
        ActorManager.GetInstance().RemoveActorInstance(mActorInstance);
        mBoxObject.OrNull()?.Destroy();
        (mActorInstance, mBoxObject) = (null, null);
        // The effects must stop before the list is emptied, as the list is what ClearFarmlandFx
        // walks to reach them.
        ClearFarmlandFx();
        mFarmlandFxList.Clear();
    }

    public void SetActive(bool active)
    {
        mActive = active;
        RefreshShowing();
    }

    /// <summary>
    /// Update calls this on each frame that has an aim, so a value set from elsewhere lasts only
    /// until then. SetActive is the lasting switch.
    /// </summary>
    public void SetHide(bool hide)
    {
        mHide = hide;
        RefreshShowing();
    }

    /// <summary>False where the player would stand inside the box.</summary>
    public bool CanPut(float x, float y, float z, EDirectionType dir)
    {
        if (EntityManager.GetInstance().userEntity is not { } user)
            return false;

        // The parameter dir hides the static property here, so a facing other than the preview's
        // can be tested. Turn gives the size along the world's axes, and half of it on each side
        // of the centre spans the box.
        Vector3 centre = new(x, y, z), half = dir.Turn(mLength, mWidth, mHeight) / 2;
        return !dir.IsKnown() || !new BlockVolume(centre - half, centre + half).Contains(Zk_Voxel_Int3.Of(user.position));
    }

    private void RefreshShowing()
    {
        bool isShown = mActive && !mHide;
        mBoxObject.OrNull()?.SetActive(isShown);
        // Nothing has to restore the marks on showing: the next Update with a valid aim plays them
        // again.
        if (!isShown)
            ClearFarmlandFx();
    }

    private void AddCorners(SceneObject template, Transform box)
    {
        foreach (var (side, turn) in s_Corners)
        {
            var piece = template.Copy(box);
            // The order is length, height, width, to match x, y, z. For a box of length 2, width 1
            // and height 3, the side (1, -1, 1) gives (1, -1.5, 0.5).
            piece.Transform.LocalPosition = side * new Vector3(mLength, mHeight, mWidth) / 2;
            piece.Transform.LocalEulerAngles = turn;
            piece.SetActive(true);
        }
    }

    private bool AddModel(Transform box)
    {
        var creature = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgCreatureSheet>(sheetId);
        mActorInstance = ObjectModel.Create(creature, box, mHeight);
        if (creature == null || mActorInstance == null)
            return false;

        // BeforeWall reads this to put the box into the wall instead of in front of it.
        mWallpapper = creature.homeland?.type == EHomelandObjectType.EHomelandObject_Wallpaper;
        if (creature.homeland is { type: EHomelandObjectType.EHomelandObject_Scarecrow, farmland: { } field })
            PrepareFarmland(field);
        return true;
    }
}
