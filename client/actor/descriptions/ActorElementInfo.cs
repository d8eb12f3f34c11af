namespace Client.Actor;

/// <summary>One part of a character.</summary>
public sealed class ActorElementInfo
{
    public string meshName { get; set; } = "";

    /// <summary>The group of swinging bones that the part asks for; 0 for none.</summary>
    public int dynamicBone_type { get; set; }

    /// <summary>A material in place of those of the mesh; empty for none.</summary>
    public string matName { get; set; } = "";

    /// <summary>The part in whose place this one is shown, because that is still being fetched.</summary>
    public ActorElementInfo? StandsFor { get; set; }

    public ActorElementInfo Copy() => (ActorElementInfo)MemberwiseClone();

    public void SetMeshElementInfo(string? mesh, int dynamicBone, string? matName)
        => (meshName, dynamicBone_type, this.matName) = (mesh ?? "", dynamicBone, matName ?? "");
}
