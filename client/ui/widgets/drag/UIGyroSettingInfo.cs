/*
 * Holds the scales and bounds of one gyro element as editable strings, read once at construction.
 * OnGyroGUI builds four text fields and a button from them; typing changes only the strings, and a
 * click on the button runs Apply, which parses them back into the element. Numbers are written and
 * parsed in the invariant culture, so that in a vector's text the commas only separate its
 * components.
 */
using System.Globalization;
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>The settings of one <see cref="UIGyro"/> as texts, and a form in which a developer can change them.</summary>
public sealed class UIGyroSettingInfo(UIGyro gyro)
{
    private const float FormLeft = 100, ColumnWidth = 150, RowHeight = 100;

    private static readonly Vector2 s_BoxSize = new(100, 50);
    private static readonly Vector2 s_UpperLeft = new(0, 1);

    public readonly UIGyro mGyro = gyro;
    public string mScaleXStr = gyro.mScaleX.ToString(CultureInfo.InvariantCulture);
    public string mScaleYStr = gyro.mScaleY.ToString(CultureInfo.InvariantCulture);
    public string mMaxStr = TextOf(gyro.mMax);
    public string mMinStr = TextOf(gyro.mMin);

    private RectTransform? m_Form;

    /// <summary>Shows the form in the given column of the element's canvas. When it is already shown, nothing happens.</summary>
    public void OnGyroGUI(int index)
    {
        // A form that has been destroyed is built again, from the strings as they are now,
        // including edits that were not applied.
        if (m_Form.IsAlive() || mGyro.OrNull()?.Owner.GetComponentInParent<Canvas>() is not { } canvas)
            return;
        m_Form = (RectTransform)YuloTools.AddChild(canvas.Owner).Transform;
        m_Form.Place(s_UpperLeft, new Vector2(FormLeft + index * ColumnWidth, 0), Vector2.Zero);
        AddField(1, mScaleXStr, text => mScaleXStr = text);
        AddField(2, mScaleYStr, text => mScaleYStr = text);
        AddField(3, mMaxStr, text => mMaxStr = text);
        AddField(4, mMinStr, text => mMinStr = text);
        AddBox(5, "设置").Transform.Parent!.Owner.AddComponent<Button>().Clicked.Add(Apply);
    }

    /// <summary>Applies the texts to the element. If one of them is not a number, nothing changes.</summary>
    public void Apply()
    {
        // The right side of the tuple is parsed completely before the first assignment, so a
        // FormatException leaves the element's old values in place.
        try
        {
            (mGyro.mScaleX, mGyro.mScaleY, mGyro.mMax, mGyro.mMin) = (NumberOf(mScaleXStr), NumberOf(mScaleYStr), VectorOf(mMaxStr), VectorOf(mMinStr));
        }
        catch (FormatException exception)
        {
            Log.Info(exception.Message);
        }
    }

    private static string TextOf(Vector3 v) => string.Format(CultureInfo.InvariantCulture, "{0},{1},{2}", v.X, v.Y, v.Z);

    private static float NumberOf(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// The two zeros fill up short input: "5" gives (5, 0, 0). With "1,2,3" they are surplus, as
    /// the vector takes the first three numbers.
    /// </summary>
    private static Vector3 VectorOf(string text) => new([.. text.Split(',').Select(NumberOf), 0, 0]);

    private void AddField(int row, string text, Action<string> changed)
    {
        var label = AddBox(row, text);
        var field = label.Transform.Parent!.Owner.AddComponent<InputField>();
        (field.TextLabel, field.Text) = (label, text);
        field.ValueChanged.Add(changed);
    }

    private Label AddBox(int row, string text)
    {
        var box = YuloTools.AddChild<Image>(m_Form!.Owner);
        // The offset is negative so that rows go downwards: row 5 gets y = -500.
        box.RectTransform.Place(s_UpperLeft, new Vector2(0, -row * RowHeight), s_BoxSize);
        var label = YuloTools.AddChild<Label>(box.Owner);
        label.RectTransform.Stretch();
        (label.Text, label.Color) = (text, Color.Black);
        return label;
    }
}
