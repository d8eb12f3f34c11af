using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Gives the shaders of plants the positions of characters, so that the plants bend there.</summary>
public static class InteractionPosition
{
    public const int interaction_max_count = 16;

    private static readonly PropertyId s_Count = "_ObstacleCount", s_Positions = "_ObstaclePositions";
    private static readonly List<Transform> s_InteractionTrans = [];

    /// <param name="force_register">Whether the new entry replaces the first one when the list is full.</param>
    public static void Register(Transform? tran, bool force_register)
    {
        if (!tran.IsAlive() || s_InteractionTrans.Contains(tran))
            return;
        if (s_InteractionTrans.Count < interaction_max_count)
            s_InteractionTrans.Add(tran);
        else if (force_register)
            s_InteractionTrans[0] = tran;
    }

    /// <summary>Replaces a registered model of a character by another one.</summary>
    public static void Exchange(Transform? former, Transform next)
    {
        if (s_InteractionTrans.IndexOf(former!) is >= 0 and int index)
            s_InteractionTrans[index] = next;
    }

    public static void UnRegister(Transform? tran) => s_InteractionTrans.Remove(tran!);

    /// <summary>Sends the positions to the shaders, beginning with the newest. The array always has its full length; unused entries are 0.</summary>
    public static void Update()
    {
        s_InteractionTrans.RemoveAll(static tran => !tran.IsAlive());
        Span<Vector4> places = stackalloc Vector4[interaction_max_count];
        places.Clear();
        for (int i = 0; i < s_InteractionTrans.Count; i++)
            places[i] = new Vector4(s_InteractionTrans[^(i + 1)].Position, 0);
        Shader.Globals.SetFloat(s_Count, places.Length);
        Shader.Globals.SetVectorArray(s_Positions, places);
    }
}
