/*
 * Rebuilds a height from the corners of a grid cell. GetServerHeight snaps the place to the grid
 * and lets sampleHeight feel for the ground at each corner with balls cast down. It then blends
 * the corners, or picks one of them where the cell holds a step.
 */
using System.Numerics;
using Engine.Physics;

namespace Client.Core;

/// <summary>Heights as the server's grid of half metres gives them. They cost many casts: for checks, never for each frame.</summary>
public static partial class Zk_Utils
{
    /// <summary>
    /// The factor 2 in GetServerHeight and the 50 in SnapToGrid rest on this size and must change
    /// with it.
    /// </summary>
    private const float CellSize = 0.5f;
    private const float LargestStep = 0.2f;
    private const float FeelerRadius = 0.4f;

    public static float GetServerHeight(Vector3 position)
    {
        // Surfaces more than 1 above the place are passed over, so a floor overhead does not
        // count.
        float left = SnapToGrid(position.X), near = SnapToGrid(position.Z), highest = position.Y + 1;
        float c00 = Corner(left, near), c10 = Corner(left + CellSize, near);
        float c01 = Corner(left, near + CellSize), c11 = Corner(left + CellSize, near + CellSize);

        // Blending across a step would invent a ramp. With corners 0, 0, 0 and 3, a height of 2.8
        // gives 3.01.
        if (IsStep(c00, c10) || IsStep(c00, c01) || IsStep(c10, c11) || IsStep(c01, c11))
            return NearestTo(position.Y, [c00, c10, c01, c11]) + AboveGround;

        float u = (position.X - left) * 2, v = (position.Z - near) * 2;
        return (1 - v) * ((1 - u) * c00 + u * c10) + v * ((1 - u) * c01 + u * c11) + AboveGround;

        // To centimetres, as the server stores them.
        float Corner(float x, float z) => MathF.Round(sampleHeight(x, z, highest) * 100, MidpointRounding.ToEven) / 100;
    }

    /// <summary>The highest surface at or below a height, under a place where floors and bridges may lie above each other; 0 without any.</summary>
    public static float sampleHeight(float x, float z, float minHeight)
    {
        if (!FeelDown(x, RayLength, z, RayLength, out float height))
            return 0;
        if (height <= minHeight)
            return height;
        // The first surface was too high, so the search goes down a metre at a time: from 7.6 it
        // casts at 7, 6, 5 and so on.
        for (int from = (int)height; from >= 0; from--)
            if (FeelDown(x, from, z, 1, out height) && height <= minHeight)
                return height;
        return 0;
    }

    /// <summary>
    /// Callers read the height only when this returns true.
    /// </summary>
    private static bool FeelDown(float x, float from, float z, float length, out float height)
    {
        bool met = Cast.Sphere(new Vector3(x, from, z), FeelerRadius, -Vector3.UnitY, out CastHit hit, length, ComputePosHeightMaskContainWater, TriggerRule.Ignore);
        height = hit.Point.Y;
        return met;
    }

    private static float SnapToGrid(float coordinate)
    {
        float hundredfold = coordinate * 100;
        // C# leaves the cast of an infinity to int unspecified, so a fixed value is used.
        int centimetres = float.IsInfinity(hundredfold) ? int.MinValue : (int)hundredfold;
        // Whole-number division drops the rest: 1.25 becomes 125, then 100, then 1.
        return centimetres / 50 * 50 / 100f;
    }

    private static bool IsStep(float a, float b) => MathF.Abs(a - b) > LargestStep;

    private static float NearestTo(float height, ReadOnlySpan<float> heights)
    {
        float nearest = heights[0];
        // On a tie the earlier corner stays.
        foreach (float other in heights)
            if (MathF.Abs(other - height) < MathF.Abs(nearest - height))
                nearest = other;
        return nearest;
    }
}
