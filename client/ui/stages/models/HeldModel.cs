namespace Client.UI;

/// <summary>
/// Holds a model from the actor manager's pool for a stage or a portrait. The model may go back to the pool together with the one that carried it,
/// and then be used by somebody else. This class notices that and no longer returns it.
/// </summary>
public sealed class HeldModel
{
    private ActorInstance? m_Model;
    private int m_Life;
    private Action<bool>? m_WhenLoaded;

    public ActorInstance? Model => m_Model.IsAlive() && m_Model.life == m_Life ? m_Model : null;

    public CharacterInstance? Character => Model as CharacterInstance;

    /// <summary>Takes a model and releases the last one.</summary>
    public void Hold(ActorInstance? model)
    {
        if (model != null && model == Model)
            return;
        Release();
        (m_Model, m_Life) = (model, model?.life ?? 0);
    }

    public void Release()
    {
        var model = Model;
        (m_Model, m_WhenLoaded) = (null, null);
        if (model != null)
            ActorManager.GetInstance().RemoveActorInstance(model);
    }

    /// <summary>
    /// Runs a step when the model has loaded, or at once if it already has. Unlike the model's own callback, it doesn't replace earlier steps.
    /// </summary>
    public void WhenLoaded(Action<bool> step)
    {
        if (Model is not { } model)
            return;
        m_WhenLoaded += step;
        model.AddLoadedCallback(success =>
        {
            var steps = m_WhenLoaded;
            m_WhenLoaded = null;
            steps?.Invoke(success);
        });
    }
}
