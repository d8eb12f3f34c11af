namespace Client.Presentation;

/// <summary>How one axis of a camera shakes: a sine wave whose amplitude changes from cycle to cycle.</summary>
public sealed class CameraShakeData
{
    /// <summary>The amplitude of the first cycle.</summary>
    public float range { get; set; }

    public float cycleTime { get; set; }

    /// <summary>The seconds until the first cycle. While the shake is played, this value decreases to 0.</summary>
    public float delayTime { get; set; }

    public float cycleCount { get; set; }

    /// <summary>The value that is added to the amplitude after each cycle.</summary>
    public float cycleDelta { get; set; }

    /// <summary>The axis: 0 is x, 1 is y, 2 is z.</summary>
    public int type { get; set; }
}
