using System.Text;

namespace Engine;

/// <summary>
/// Lets the program go on when its output can't be written, because the disk is full or the terminal was closed. These lines are lost, and later ones are
/// tried again. Without this, the line that reports a step would break that step.
/// </summary>
public static class FaultyOutput
{
    /// <summary>Call this at the start of the program.</summary>
    public static void Tolerate()
    {
        Console.SetOut(new Writer(Console.Out));
        Console.SetError(new Writer(Console.Error));
    }

    private sealed class Writer(TextWriter output) : TextWriter
    {
        public override Encoding Encoding => output.Encoding;

        public override void Write(char value) => Write([value], 0, 1);

        public override void Write(string? value) => Write((value ?? "").ToCharArray());

        public override void WriteLine(string? value) => Write(value + NewLine);

        public override void Write(char[] buffer, int index, int count)
        {
            try
            {
                output.Write(buffer, index, count);
            }
            catch (IOException)
            {
                // Nobody can be told.
            }
        }
    }
}
