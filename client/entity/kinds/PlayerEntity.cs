namespace Client.Entity;

/// <summary>A player in the scene.</summary>
[Pending("entity/kinds")]
public partial class PlayerEntity : CharacterEntity
{
    public static bool enableUpdateFashionCoupleAfx;

    public int roleID => 0;

    /// <summary>0 while the server's record is missing.</summary>
    public int Occupation => 0;

    public void ChangeEffectByLogicType(ESpecialEffectLogicType type, bool show) { }
}
