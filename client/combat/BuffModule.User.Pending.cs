namespace Client.Combat;

// What the local player needs of it.
public partial class BuffModule
{
    [Pending("combat")] public bool IsCanRotation() => true;
    [Pending("combat")] public bool IsCanAttacked() => true;
}
