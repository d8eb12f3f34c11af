namespace Client.Presentation;

/// <summary>A list of curves and a list of their names, in the same order.</summary>
public sealed class CustomCurve() : Asset("")
{
    [Authored] public List<Curve> mCurveList = [];
    [Authored] public List<string> mCurveKey = [];

    public int curveCount => mCurveList.Count;

    public Curve? GetCurveByIndex(int index) => mCurveList.ElementAtOrDefault(index);

    public string? GetKeyByIndex(int index) => mCurveKey.ElementAtOrDefault(index);

    public int GetIndexByKey(string key) => mCurveKey.IndexOf(key);

    public Curve? GetCurveByKey(string key) => GetCurveByIndex(GetIndexByKey(key));

    /// <summary>Adds a curve. If there already is one with this name, nothing changes.</summary>
    public void AddCurveInfo(string key, Curve curve)
    {
        if (mCurveKey.Contains(key))
            return;
        mCurveKey.Add(key);
        mCurveList.Add(curve);
    }

    public void RemoveAt(int index)
    {
        if (index < 0 || index >= curveCount)
            return;
        mCurveList.RemoveAt(index);
        if (index < mCurveKey.Count)
            mCurveKey.RemoveAt(index);
    }

    public void SetKeyAtIndex(int index, string key)
    {
        if (index >= 0 && index < mCurveKey.Count)
            mCurveKey[index] = key;
    }
}
