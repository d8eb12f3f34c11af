/*
 * Sets up the common surroundings of a figure scene: plain render settings without fog, a floor, a
 * sun and the main camera, which it returns so that the scene can move or animate it. It replaces
 * the current render settings as a whole.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Watched;

/// <summary>A floor, light and a camera for scenes that show figures.</summary>
public static class Studio
{
    public static Camera Make(Vector3 eye, Vector3 target, float fieldOfView = 32)
    {
        RenderSettings.Current = new RenderSettings { Fog = false };
        var floor = new SceneObject("floor").AddComponent<MeshRenderer>();
        floor.Mesh = MeshShapes.Plane(60, 60);
        floor.SharedMaterial = new Material("World/Lit") { Color = new Color(0.62f, 0.66f, 0.6f) };

        var sun = new SceneObject("sun").AddComponent<Light>();
        sun.Color = new Color(1, 0.95f, 0.86f);
        sun.Intensity = 1.6f;
        sun.Transform.EulerAngles = new Vector3(42, 215, 0);

        var camera = new SceneObject("camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.FieldOfView = fieldOfView;
        camera.Clear = CameraClear.Color;
        camera.Background = new Color(0.74f, 0.82f, 0.87f);
        camera.Transform.Position = eye;
        // Must come after the position is set, since the direction to the target depends on where
        // the camera stands.
        camera.Transform.LookAt(target);
        return camera;
    }
}
