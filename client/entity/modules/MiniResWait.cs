namespace Client.Entity;

/// <summary>Lets an entity or one of its modules wait for resources that a micro client has yet to fetch.</summary>
public static class MiniResWait
{
    public const long None = -1;

    /// <summary>Ends the earlier wait and answers whether a new one began. The callback is dropped when the entity's life ends first.</summary>
    public static bool Begin(ref long registerID, BaseEntity entity, List<string>? missing, MiniUpdateDelegate.ResUpdateComplete complete)
    {
        int life = entity.life;
        return Begin(ref registerID, missing, (isSuccess, args) =>
        {
            if (entity.life == life)
                complete(isSuccess, args);
        });
    }

    /// <summary>The same for callers that cancel the wait themselves.</summary>
    public static bool Begin(ref long registerID, List<string>? missing, MiniUpdateDelegate.ResUpdateComplete complete)
    {
        var mini = MiniClientManager.GetInstance();
        if (!mini.m_IsMiniClient)
            return false;

        Cancel(ref registerID);
        if (missing is not { Count: > 0 })
            return false;

        mini.RaiseResPriority(missing);
        registerID = mini.RegisterResUpdateDel(missing, complete, [], isPatient: true);
        return true;
    }

    public static void Cancel(ref long registerID)
    {
        if (registerID != None)
            MiniClientManager.GetInstance().UnRegisterResUpdateDel(registerID);
        registerID = None;
    }
}
