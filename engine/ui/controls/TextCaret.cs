namespace Engine.UI;

/// <summary>Draws the caret and selection of an input field on top of its label.</summary>
internal sealed class TextCaret : MaskableGraphic
{
    public InputField? Field;

    protected override void OnPopulateMesh(VertexBuffer buffer) => Field.OrNull()?.DrawCaret(buffer);
}
