namespace Client.UI;

/// <summary>The component on the top object of a stage, of whatever kind.</summary>
public interface IStage
{
    /// <summary>Gives all models back to the pool.</summary>
    void DestroyEntityObj();
}
