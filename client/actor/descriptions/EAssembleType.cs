namespace Client.Actor;

/// <summary>The ways in which a model is put together.</summary>
public enum EAssembleType
{
    EAssemble_None = 0,
    EAssemble_Character = 1,
    EAssemble_SimpleCharacter = 2,
    EAssemble_Item = 3,
    EAssemble_Tank = 4,
    EAssemble_TankPart = 5,
}
