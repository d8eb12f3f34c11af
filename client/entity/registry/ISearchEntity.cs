namespace Client.Entity;

/// <summary>A filter for the registry's searches.</summary>
public interface ISearchEntity
{
    /// <summary>The filter names nothing, and range searches let every entity pass.</summary>
    bool IsEmpty();

    bool IsSearchEntity(BaseEntity entity);
}
