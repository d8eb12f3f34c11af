using System.Numerics;
using PBProto;

namespace Client.Actor;

/// <summary>Describes one part of a tank and how it sits on its bone.</summary>
public sealed class TankPartResInfo(ETankPartType partType, string? actorPrefab, int stickBone = 0) : SimpleCharacterResInfo(actorPrefab)
{
    public Vector3 StickOffset { get; set; }

    public Vector3 StickScale { get; set; } = Vector3.One;

    public Quaternion StickQuaternion { get; set; } = Quaternion.Identity;

    public float Scale { get; set; } = 1;

    public ETankPartType PartType { get; } = partType;

    public int StickBone { get; set; } = stickBone;

    public override EAssembleType GetAssembleType() => EAssembleType.EAssemble_TankPart;
}
