namespace Client.Actor;

/// <summary>The slots of a character's look. The numbers 4 to 8 are the parts of the face: brow, eye, mouth, nose and pupil.</summary>
public enum EActorElementType
{
    EActorElement_Weapon = 0,
    EActorElement_Body = 1,
    EActorElement_Hair = 2,
    EActorElement_Head = 3,
    EActorElement_Shoulder = 9,
    EActorElement_Heart = 10,
    EActorElement_Leg = 11,

    /// <summary>Also stands for the model as a whole.</summary>
    EActorElement_Count = 12,
}
