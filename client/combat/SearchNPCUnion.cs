namespace Client.Combat;

/// <summary>Limits the search for targets to the creatures of a task.</summary>
[Pending("combat")]
public sealed partial class SearchNPCUnion : ISearchEntity
{
    public bool IsEmpty() => true;
    public bool IsSearchEntity(BaseEntity entity) => false;
    public void Clear() { }
}
