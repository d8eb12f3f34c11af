namespace Client.UI;

/// <summary>The effect sets that scripts have added to one model of a stage, each at most once.</summary>
public sealed class PlayAfxData
{
    private readonly Dictionary<int, List<int>> m_PlayingAfxs = [];

    public void Add(ActorInstance? model, int fxID, bool playAudio)
    {
        if (model != null && !m_PlayingAfxs.ContainsKey(fxID)
            && ShowModels.AddEffect(model, fxID, LayerUtils.UISceneLayer, playAudio, EFxType.EFx_User) is { } runtimeIDs)
            m_PlayingAfxs[fxID] = runtimeIDs;
    }

    public void Remove(int fxID)
    {
        if (m_PlayingAfxs.Remove(fxID, out var runtimeIDs))
            ShowModels.RemoveEffects(runtimeIDs);
    }

    /// <summary>Only forgets the effects. They end together with their model.</summary>
    public void Forget() => m_PlayingAfxs.Clear();
}
