using System.Collections;

namespace Watched;

/// <summary>
/// A small scene that shows one thing and checks it. Tests run it off screen with frames of a given length and keep its pictures;
/// `./play --watch NAME` runs the same in a window. NAME is the class name without "Scene".
/// </summary>
public abstract class WatchedScene
{
    /// <summary>How many times longer than usual the scenes that wear the whole client go on, and may take.</summary>
    public static int Rounds => Setting("ROUNDS");

    /// <summary>How many times longer than usual web servers may take, which run in the scene's own process on a machine that may be busy.</summary>
    public const int WebPatience = 60;

    /// <summary>
    /// Little of it is looked at: off screen only some of its frames are drawn, besides the pictures that it keeps. In the others most creatures
    /// stand still, as they do when no camera sees them, so a scene whose pictures follow a clip draws all.
    /// </summary>
    public virtual bool NeedsFewPictures => false;

    /// <summary>Seconds of a frame off screen. Long scenes take longer steps.</summary>
    public virtual double FrameTime => 1 / 60.0;

    /// <summary>Seconds of all frames off screen, for scenes whose frames differ.</summary>
    public virtual IEnumerable<double> FrameTimes => FrameLengths.InTurn(FrameTime);

    /// <summary>Makes the scene. The world is empty when this is called.</summary>
    public abstract void Build();

    /// <summary>
    /// Plays the scene step by step as a routine: wait with `yield return`, press with <see cref="Watch.Press"/> and the like,
    /// look with <see cref="Watch.Picture"/> and check with <see cref="Watch.Check"/>.
    /// </summary>
    public abstract IEnumerator Play(Watch watch);

    /// <summary>Called after the world has ended, also when the scene failed.</summary>
    public virtual void TidyUp() { }

    /// <summary>A number from the environment; 1 without it.</summary>
    protected static int Setting(string name) => int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : 1;
}
