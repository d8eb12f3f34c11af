using System.Numerics;

namespace Client.Entity;

/// <summary>Anything that stands in the scene.</summary>
[Pending("entity")]
public partial class BaseEntity
{
    public Vector3 m_Pos;

    public Quaternion rotation => Quaternion.Identity;

    public Vector3 forward => Vector3.UnitZ;

    public int ownerID => 0;

    public EntityDisplay? entityDisplay => null;

    public bool IsUser() => false;

    public bool IsUserPet() => false;

    public bool IsPlayer() => false;

    public bool IsWardrobeEntity() => false;

    public void AddAttachSound(SoundPlayer? soundPlayer) { }

    public void RemoveAttachSound(SoundPlayer? soundPlayer) { }

    public int m_EntityID;

    public int GetSheetID() => 0;
}
