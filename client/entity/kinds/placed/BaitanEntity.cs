using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>A player's street stall, as the scripts have placed it. Owned by <see cref="BaitanEntityManager"/>.</summary>
public sealed class BaitanEntity : PlacedEntity
{
    public EEntityType EntityType => EEntityType.BaitanNPC;
    public int EntityID => m_EntityID;
    public int SheetID => m_SheetID;
    public int BornSceneID { get => m_BornSceneID; set => m_BornSceneID = value; }
    public Vector3 Position { get => m_Position; set => m_Position = value; }
    public float Angle { get => m_EntityAngle; set => m_EntityAngle = value; }
    public bool NeedDestroy { get => m_NeedDestroy; set => m_NeedDestroy = value; }
    public int SpecialLayer { get => m_SpecialLayer; set => UpdateSpecialLayer(value); }
    public EAniStateType InitStateType { get; set; } = EAniStateType.ZhanLi;
    public bool CanSelect { get; set; } = true;

    /// <summary>It stands in the present scene.</summary>
    public bool Valid { get; set; }

    /// <summary>It has been given a body.</summary>
    public bool Visible { get; set; }

    public bool IsInScene(int sceneID) => m_BornSceneID == sceneID;

    public override PBEntityData GetPBEntityData() => Describe(EntityType, CanSelect);

    public void BuildEntity()
    {
        InitStateType = EAniStateType.ZhanLi;
        LeaveScene();
    }

    /// <summary>A stall does not move by itself.</summary>
    public void UpdatePosition(float deltaTime) { }
}
