/*
 * Selects the projection of a portrait's camera and thereby its camera record.
 */
namespace Solen.Common;

public enum ECameraType
{
    Perspective,
    Orthographic,
}
