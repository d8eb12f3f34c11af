namespace Client.Scene;

/// <summary>Shows one of the backgrounds for choosing a role. If the background is chosen before the scene is loaded, the choice is stored.</summary>
public sealed class SelectBgObj : Component
{
    private static SelectBgObj? s_Inst;
    private static int s_Index;

    [Authored] public List<SceneObject?> mObjs = [];

    public static void SelectBg(int index)
    {
        if (s_Inst.IsAlive())
            s_Inst.SelectBgByIndex(index);
        else
            s_Index = index;
    }

    public void SelectBgByIndex(int index)
    {
        if (index < 0 || index >= mObjs.Count)
            return;
        foreach (var backdrop in mObjs)
            backdrop.OrNull()?.SetActive(false);
        mObjs[index].OrNull()?.SetActive(true);
    }

    protected override void OnCreated()
    {
        s_Inst = this;
        SelectBgByIndex(s_Index);
    }
}
