namespace Solen.Common.Utility;

/// <summary>Lists of values by key, with a limit to how many values each key holds.</summary>
public sealed class CommonCounter<TType, TValue> where TType : notnull
{
    private const int FirstCapacity = 32;

    private readonly Dictionary<TType, List<TValue>> m_ObjectPool = [];
    private int m_MaxLimitCnt = int.MaxValue;

    public int maxLimitCnt { set => m_MaxLimitCnt = value; }

    /// <summary>Adds a value and answers how many the key has then.</summary>
    /// <param name="autoDestory">An engine object past the limit is destroyed instead; any other value is added all the same.</param>
    public int AddCountRef(TType key, TValue? val, bool autoDestory = false, bool autoRemoveRepeat = true)
    {
        if (IsMissing(val))
            return 0;
        var values = GetObjListByKey(key, addIfNoExist: true)!;
        if (autoRemoveRepeat && values.Contains(val!))
            return values.Count;

        if (values.Count >= m_MaxLimitCnt && autoDestory && val is EngineObject surplus)
            DestroyNow(surplus);
        else
            values.Add(val!);
        return values.Count;
    }

    public List<TValue>? GetObjListByKey(TType key, bool addIfNoExist = false)
    {
        if (!m_ObjectPool.TryGetValue(key, out var values) && addIfNoExist)
            m_ObjectPool[key] = values = new List<TValue>(FirstCapacity);
        return values;
    }

    public int GetKeyCount(TType key) => m_ObjectPool.TryGetValue(key, out var values) ? values.Count : 0;

    public int GetKeyCount(TType[]? keys)
    {
        int count = 0;
        foreach (var key in keys ?? [])
            count += GetKeyCount(key);
        return count;
    }

    public int GetTotalCount()
    {
        int count = 0;
        foreach (var values in m_ObjectPool.Values)
            count += values.Count;
        return count;
    }

    public List<TType> GetAllKeys() => [.. m_ObjectPool.Keys];

    /// <summary>Takes the last value of the key; the default when there is none.</summary>
    public TValue? PopValue(TType key)
    {
        if (!m_ObjectPool.TryGetValue(key, out var values) || values.Count == 0)
            return default;
        var last = values[^1];
        values.RemoveAt(values.Count - 1);
        DropWhenEmpty(key, values);
        return last;
    }

    /// <summary>Removes a value and answers how many the key still has.</summary>
    public int RemoveValue(TType key, TValue? val)
    {
        if (val is null || !m_ObjectPool.TryGetValue(key, out var values))
            return 0;
        values.Remove(val);
        DropWhenEmpty(key, values);
        return values.Count;
    }

    public void RemoveKey(TType key) => m_ObjectPool.Remove(key);

    /// <summary>Removes a key and destroys its engine objects.</summary>
    public void DestroyKey(TType key)
    {
        if (!m_ObjectPool.Remove(key, out var values))
            return;
        foreach (var value in values)
            if (value is EngineObject { IsDestroyed: false } idle)
                DestroyNow(idle);
    }

    private void DropWhenEmpty(TType key, List<TValue> values)
    {
        if (values.Count == 0)
            m_ObjectPool.Remove(key);
    }

    private static bool IsMissing(TValue? val) => val is null or EngineObject { IsDestroyed: true };

    private static void DestroyNow(EngineObject value)
    {
        switch (value)
        {
            case SceneObject sceneObject:
                sceneObject.DestroyNow();
                break;
            case Component component:
                component.DestroyNow();
                break;
            case Asset asset:
                asset.Destroy();
                break;
        }
    }
}
