/*
 * Copies coordinates between protocol messages and vectors without scaling, and formats vectors
 * and rotations for reading.
 */
using System.Numerics;
using PBProto;

namespace Client.Net;

/// <summary>Positions between messages and the client, and as text. Their numbers are client units already.</summary>
public static class PBPositionExtensions
{
    public static void FromVector3(this PBPosition? pbPosition, Vector3 pos) => FromVector3(pbPosition, pos.X, pos.Y, pos.Z);

    public static void FromVector3(this PBPosition? pbPosition, float x, float y, float z)
    {
        // A missing message is skipped silently, so the caller gets no sign that nothing was
        // stored.
        if (pbPosition != null)
            (pbPosition.x, pbPosition.y, pbPosition.z) = (x, y, z);
    }

    /// <summary>
    /// A missing position becomes the origin and can't be told from a real (0, 0, 0).
    /// </summary>
    public static Vector3 ToVector3(this PBPosition? pbPosition) => pbPosition == null ? Vector3.Zero : new Vector3(pbPosition.x, pbPosition.y, pbPosition.z);

    /// <summary>
    /// Rounds to four decimals with the current culture's decimal separator.
    /// </summary>
    public static string ToStringEx(this Vector3 vector) => $"({vector.X:0.0000}, {vector.Y:0.0000}, {vector.Z:0.0000})";

    public static string ToStringEx(this Quaternion rotation) => $"({rotation.X:0.0000}, {rotation.Y:0.0000}, {rotation.Z:0.0000}, {rotation.W:0.0000})";

    public static string ToStringEx2(this Vector3 vector) => $"({vector.X:0.00}, {vector.Y:0.00}, {vector.Z:0.00})";
}
