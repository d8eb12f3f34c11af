/*
 * Builds simple scenery for physics scenes: a sun and camera, and coloured shapes with or without
 * a collider. Block and Solid go through Shape, which makes the visible object, and then add a
 * collider to the same owner, so what is seen and what is hit share one place and size.
 */
using System.Numerics;
using Engine;
using Engine.Physics;
using Engine.Rendering;

namespace Watched;

/// <summary>Solid things that can be seen, with light and a camera, for scenes about motion.</summary>
public static class Playground
{
    public static readonly Color Stone = new(0.62f, 0.62f, 0.58f);
    public static readonly Color Grass = new(0.45f, 0.58f, 0.36f);
    public static readonly Color Wood = new(0.66f, 0.5f, 0.32f);
    public static readonly Color Water = new(0.25f, 0.5f, 0.68f, 0.55f);

    public static Camera Light(Vector3 eye, Vector3 target, float fieldOfView = 30)
    {
        // Replaces the shared render settings, so fog left on by an earlier scene is gone too.
        RenderSettings.Current = new RenderSettings { Fog = false };
        var sun = new SceneObject("sun").AddComponent<Light>();
        sun.Color = new Color(1, 0.95f, 0.86f);
        sun.Intensity = 1.5f;
        sun.Transform.EulerAngles = new Vector3(50, 30, 0);

        var camera = new SceneObject("camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.FieldOfView = fieldOfView;
        camera.Clear = CameraClear.Color;
        camera.Background = new Color(0.76f, 0.84f, 0.9f);
        camera.Transform.Position = eye;
        camera.Transform.LookAt(target);
        return camera;
    }

    /// <summary>A solid box between two corners.</summary>
    public static BoxCollider Block(string name, Vector3 from, Vector3 to, Color color)
    {
        // Half the sum of the corners is the centre. The corner from needs the smaller value on
        // each axis, as the difference is used as the size unchanged.
        var block = Shape(name, MeshShapes.Box(to - from), (from + to) * 0.5f, color).Owner.AddComponent<BoxCollider>();
        block.Size = to - from;
        return block;
    }

    /// <summary>A mesh that is solid from the sides that can be seen.</summary>
    public static MeshCollider Solid(string name, Mesh mesh, Vector3 place, Color color)
    {
        var solid = Shape(name, mesh, place, color).Owner.AddComponent<MeshCollider>();
        solid.Mesh = mesh;
        return solid;
    }

    public static MeshRenderer Shape(string name, Mesh mesh, Vector3 place, Color color, Transform? parent = null)
    {
        var shape = new SceneObject(name, parent).AddComponent<MeshRenderer>();
        // Relative to the parent if one is given.
        shape.Transform.LocalPosition = place;
        shape.Mesh = mesh;
        shape.SharedMaterial = new Material(color.A < 1 ? "World/Transparent" : "World/Lit") { Color = color };
        return shape;
    }

    /// <summary>A standing capsule around the origin.</summary>
    public static Mesh Capsule(float radius, float height) => MeshShapes.Lathe(20, 13, t =>
    {
        // With radius 0.5 and height 2, t = 0 gives y = -0.5 - 0.5 = -1 and t = 1 gives 1.
        float angle = (t - 0.5f) * MathF.PI, end = (height * 0.5f - radius) * MathF.Sign(t - 0.5f);
        return new Vector2(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius + end);
    }, "Capsule");
}
