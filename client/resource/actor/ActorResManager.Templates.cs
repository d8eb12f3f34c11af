using Engine.Assets;

namespace Client.Resource;

// The templates of parts and their idle copies.
public abstract partial class ActorResManager<T>
{
    /// <summary>Returns an unused copy of a part. If there is none, returns the template or a new copy of it. Returns null if the part isn't loaded.</summary>
    public EngineObject? GetActorRes(string? key, bool isClone)
    {
        if (string.IsNullOrEmpty(key))
            return null;
        if (m_CacheCounter.PopValue(IdOf(key)).OrNull() is { } idle)
            return idle;
        var template = GetActorResTemplate(key);
        return isClone && template != null ? AssetKinds.Copy(template) : template;
    }

    public EngineObject? GetActorResTemplate(string? key) => string.IsNullOrEmpty(key) ? null : m_ActorResTemplates.GetValueOrDefault(IdOf(key)).OrNull();

    /// <summary>Stores the template of a part. If there already is one, nothing changes.</summary>
    public void AddActorResTemplete(string? key, EngineObject? obj)
    {
        if (string.IsNullOrEmpty(key))
            return;
        string id = IdOf(key);
        if (m_ActorResTemplates.ContainsKey(id))
        {
            (obj as SceneObject).OrNull()?.DestroyNow();
            return;
        }
        if (obj is SceneObject model)
            model.SleepBelow(trans);

        // Nothing is stored for a missing part, because it may be downloaded later. The next request then loads it.
        if (obj != null)
            m_ActorResTemplates[id] = obj;
        else
            m_MissingResList.Add(id);
    }

    /// <summary>Takes a copy back, so that it can be used again. Returns false if there was nothing to keep.</summary>
    public bool AddCache(string? key, SceneObject? actorResObj)
    {
        if (!actorResObj.IsAlive())
            return false;
        if (string.IsNullOrEmpty(key))
        {
            Log.Error($"AddCache key is null : {actorResObj.Name}");
            actorResObj.DestroyNow();
            return false;
        }
        actorResObj.Name = key;
        actorResObj.SleepBelow(trans);
        actorResObj.Layer = LayerUtils.DefaultLayer;
        m_CacheCounter.AddCountRef(IdOf(key), actorResObj, autoDestory: true);
        return true;
    }

    public List<string> GetActorResTemplatekeyList() => [.. m_ActorResTemplates.Keys];

    public List<EngineObject?> GetActorResTemplateList() => [.. m_ActorResTemplates.Values];

    public List<string> GetActiveActorResKeyList() => m_ActiveCounter.GetAllKeys();

    public List<SceneObject>? GetActiveActorResList(string key) => m_ActiveCounter.GetObjListByKey(IdOf(key));

    /// <summary>
    /// Destroys a template that is a scene object, because that is a copy made here. Other assets belong to their bundle and are only forgotten.
    /// </summary>
    public void DestoryTemplete(string key)
    {
        if (m_ActorResTemplates.Remove(IdOf(key), out var template) && template is SceneObject model && model.IsAlive())
            model.DestroyNow();
    }

    public void DestoryCache(string key) => m_CacheCounter.DestroyKey(IdOf(key));
}
