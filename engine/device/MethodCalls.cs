/*
 * Walks the IL bytes of a method body and yields the method behind each method operand. The static
 * constructor fills two tables with operand types, In looks up each instruction there, and SizeOf
 * tells how far the next one is. The sequence is lazy, so a token that can't be resolved throws
 * while the caller enumerates.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Engine.Device;

/// <summary>Finds the methods that a method calls, by reading its compiled code.</summary>
internal static class MethodCalls
{
    private const byte LongCode = 0xFE;

    // The operand types of the instructions. An instruction has a code of one byte, or of two bytes that begin with LongCode.
    private static readonly OperandType[] s_ofShort = new OperandType[256], s_ofLong = new OperandType[256];

    static MethodCalls()
    {
        // The cast keeps the low byte, so the two-byte code 0xFE01 lands at index 1 of s_ofLong.
        foreach (var field in typeof(OpCodes).GetFields())
            if (field.GetValue(null) is OpCode code)
                (code.Size == 1 ? s_ofShort : s_ofLong)[(byte)code.Value] = code.OperandType;
    }

    public static IEnumerable<MethodBase> In(MethodBase caller)
    {
        // With these, a call that depends on the caller's type parameters resolves to the types
        // actually chosen.
        Type[] ofType = caller.DeclaringType?.GetGenericArguments() ?? [], ofMethod = caller.IsGenericMethod ? caller.GetGenericArguments() : [];
        byte[] code = caller.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < code.Length;)
        {
            var operand = code[at] == LongCode ? s_ofLong[code[++at]] : s_ofShort[code[at]];
            at++;
            if (operand == OperandType.InlineMethod && caller.Module.ResolveMethod(Number(code, at), ofType, ofMethod) is { } called)
                yield return called;
            // A wrong size would make operand bytes count as instructions.
            at += SizeOf(operand, code, at);
        }
    }

    /// <summary>
    /// A switch holds a count and that many four-byte targets: 3 targets take 4 + 4 * 3 = 16 bytes.
    /// </summary>
    private static int SizeOf(OperandType operand, byte[] code, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * Number(code, at),
        _ => 4,
    };

    private static int Number(byte[] code, int at) => BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at));
}
