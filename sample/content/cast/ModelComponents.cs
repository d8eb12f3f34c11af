using Engine;
using Engine.Rendering;
using Sample.Characters;

namespace Sample.Content.Cast;

/// <summary>Gives templates the components through which the client finds its way around a model.</summary>
public static class ModelComponents
{
    public static void NameBones(SkinnedRenderer skin)
    {
    }

    public static void AddSlots(SceneObject model, float height)
    {
    }

    public static void AddGlance(SceneObject model)
    {
    }

    public static void AddBuild(SceneObject model)
    {
    }
}
