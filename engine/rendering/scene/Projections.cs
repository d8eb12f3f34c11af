using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Matrices from the camera's space (+Z ahead) to the clip space of the device. Only this class knows the depth range of the device.
/// </summary>
public static class Projections
{
    /// <param name="fieldOfView">The vertical angle of view in degrees.</param>
    public static Matrix4x4 Perspective(float fieldOfView, float aspect, float near, float far)
    {
        float height = 1 / MathF.Tan(Angles.ToRadians(fieldOfView) * 0.5f);
        return new Matrix4x4(
            height / aspect, 0, 0, 0,
            0, height, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
    }

    public static Matrix4x4 Orthographic(float width, float height, float near, float far) => new(
        2 / width, 0, 0, 0,
        0, 2 / height, 0, 0,
        0, 0, 2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);

    /// <summary>Projection for the overlay, whose places are pixels from the lower left corner of the screen.</summary>
    public static Matrix4x4 Pixels(float width, float height) => new(
        2 / width, 0, 0, 0,
        0, 2 / height, 0, 0,
        0, 0, 0.0001f, 0,
        -1, -1, 0, 1);

    /// <summary>Returns the projection with its near plane moved onto another plane, given in the camera's space. Mirrors need it.</summary>
    public static Matrix4x4 WithNearPlane(Matrix4x4 projection, Vector4 plane)
    {
        if (!Matrix4x4.Invert(projection, out var back))
            return projection;
        var corner = Vector4.Transform(new Vector4(MathF.Sign(plane.X), MathF.Sign(plane.Y), 1, 1), back);
        var scaled = plane * (2 / Vector4.Dot(plane, corner));
        projection.M13 = scaled.X - projection.M14;
        projection.M23 = scaled.Y - projection.M24;
        projection.M33 = scaled.Z - projection.M34;
        projection.M43 = scaled.W - projection.M44;
        return projection;
    }
}
