/*
 * Fills one slot for each axis from the text, then hands all the slots to the CameraShake
 * component of a camera. ParseParam splits the text at the commas, and Parse stores each record by
 * its axis field, not by its place in the text. A slot without a record stays null.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Combat;

/// <summary>Shakes the camera. Its text has one record for each axis, with commas between them.</summary>
public sealed class SpecialShakeCamera : BaseSpecialEffect
{
    private const int PlainFields = 5;

    public readonly CameraShakeData?[] m_CameraShakeParams = new CameraShakeData?[3];

    public override bool PlaySpecialEffect() => PlayShakeByCamera(CameraControl.instance?.mainCamera, Vector3.Zero);

    public bool PlayShakeByCamera(Camera? camera, Vector3 pos)
    {
        var shake = camera.OrNull()?.GetComponent<CameraShake>();
        shake?.Play(m_CameraShakeParams, pos);
        return shake != null;
    }

    public override bool ParseParam(string? paramStr)
    {
        // A null text becomes one empty record, which Parse passes over. An unreadable record is
        // logged, and the others still count.
        foreach (string record in (paramStr ?? "").Split(','))
            if (!Parse(new SpecialFields(record)))
                Log.Error($"The camera shake \"{record}\" has a field that is no number.");
        return true;
    }

    protected override bool Parse(SpecialFields fields)
    {
        if (fields.Count < PlainFields)
            return true;

        float range = 0, time = 0, count = 0, delta = 0, delay = 0;
        int axis = 0;
        // Only a record of exactly six fields has its delay read. "3:200:4:0.5:1" gives range 3, a
        // cycle of 0.2 s, 4 cycles, delta 0.5, axis 1 and no delay.
        bool isRead = fields.Read(ref range) && fields.Seconds(ref time) && fields.Read(ref count) && fields.Read(ref delta) && fields.Read(ref axis)
            && (fields.Count != PlainFields + 1 || fields.Seconds(ref delay));
        // An axis outside 0 to 2 is dropped without a log entry, and a later record for the same
        // axis replaces the earlier one.
        if (isRead && axis >= 0 && axis < m_CameraShakeParams.Length)
            m_CameraShakeParams[axis] = new CameraShakeData
            {
                range = range, cycleTime = time, cycleCount = count, cycleDelta = delta, type = axis,
                delayTime = delay
            };
        return isRead;
    }
}
