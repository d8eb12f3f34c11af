/*
 * Copies fourteen values for ambient light, reflections, subtractive shadow and fog between this
 * object and RenderSettings. Record reads them from RenderSettings.Current, while Refresh writes
 * them to the settings that the caller passes, which may be a copy, as for a stage in
 * ZkUISceneLightingInfo. Both methods go through the same fields, so a new field must be added to
 * both, or it is lost when a recorded lighting is restored.
 */
using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>The settings of light and fog of one lighting. Whether there is fog at all is decided by the scene.</summary>
[Authored]
public sealed class ZkRenderSetting
{
    public Color subtractiveShadowColor;
    public AmbientMode ambientMode;
    public float ambientIntensity;
    public Color ambientLight;
    public Color ambientSkyColor;
    public Color ambientEquatorColor;
    public Color ambientGroundColor;
    public ReflectionMode defaultReflectionMode;
    public int defaultReflectionResolution;
    public float reflectionIntensity;
    public int reflectionBounces;
    public Color fogColor;
    public float fogStartDistance;
    public float fogEndDistance;

    /// <summary>
    /// Overwrites all fields, so ZkCurrentSceneLightingInfo calls it on a new object and not on the
    /// authored one of a lighting.
    /// </summary>
    public void Record()
    {
        var from = RenderSettings.Current;
        subtractiveShadowColor = from.SubtractiveShadowColor;
        ambientMode = from.AmbientMode;
        ambientIntensity = from.AmbientIntensity;
        ambientLight = from.AmbientLight;
        ambientSkyColor = from.AmbientSky;
        ambientEquatorColor = from.AmbientEquator;
        ambientGroundColor = from.AmbientGround;
        defaultReflectionMode = from.ReflectionMode;
        defaultReflectionResolution = from.ReflectionResolution;
        reflectionIntensity = from.ReflectionIntensity;
        reflectionBounces = from.ReflectionBounces;
        fogColor = from.FogColor;
        fogStartDistance = from.FogStart;
        fogEndDistance = from.FogEnd;
    }

    /// <summary>
    /// Nothing is skipped or merged: a field left at its default is written too, so an unset
    /// fogEndDistance makes FogEnd 0.
    /// </summary>
    public void Refresh(RenderSettings to)
    {
        to.SubtractiveShadowColor = subtractiveShadowColor;
        to.AmbientMode = ambientMode;
        to.AmbientIntensity = ambientIntensity;
        to.AmbientLight = ambientLight;
        to.AmbientSky = ambientSkyColor;
        to.AmbientEquator = ambientEquatorColor;
        to.AmbientGround = ambientGroundColor;
        to.ReflectionMode = defaultReflectionMode;
        to.ReflectionResolution = defaultReflectionResolution;
        to.ReflectionIntensity = reflectionIntensity;
        to.ReflectionBounces = reflectionBounces;
        to.FogColor = fogColor;
        to.FogStart = fogStartDistance;
        to.FogEnd = fogEndDistance;
    }
}
