namespace Engine.UI;

/// <summary>Shows caret and selection of an input field, over its label.</summary>
internal sealed class TextCaret : MaskableGraphic
{
    public InputField? Field;

    protected override void OnPopulateMesh(VertexBuffer buffer) => Field.OrNull()?.DrawCaret(buffer);
}
