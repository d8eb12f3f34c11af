namespace Client.UI;

/// <summary>
/// A place for one model from the actor manager's pool, owned by a stage or a portrait. It notices when the model went back with the one that
/// carried it, so that a model which serves somebody else by now is never touched.
/// </summary>
public sealed class HeldModel
{
    private ActorInstance? m_Model;
    private int m_Life;
    private Action<bool>? m_WhenLoaded;

    public ActorInstance? Model => m_Model.IsAlive() && m_Model.life == m_Life ? m_Model : null;

    public CharacterInstance? Character => Model as CharacterInstance;

    /// <summary>Takes a model, and gives back the one held so far.</summary>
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

    /// <summary>Runs a step when the model has loaded, at once if it has. Unlike the model's own callback it replaces no earlier step.</summary>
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
