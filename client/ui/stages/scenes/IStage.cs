namespace Client.UI;

/// <summary>A component on the root object of every kind of stage (the 3D scene behind a panel).</summary>
public interface IStage
{
    /// <summary>Returns all models on the stage to the pool.</summary>
    void DestroyEntityObj();
}
