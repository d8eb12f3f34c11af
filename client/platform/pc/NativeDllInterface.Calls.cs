/*
 * Calls entry points of the native library by name. Call finds the address, turns the arguments
 * into words, invokes and then frees the texts; CallAndLog does the same but logs an exception
 * where Call passes it on. Nothing is returned, so answers can come only through callbacks among
 * the arguments.
 */
using System.Runtime.InteropServices;

namespace Client.Platform;

// Finding and calling an entry point. Every argument travels in one machine word, so the number of arguments is all that tells them apart.
public static unsafe partial class NativeDllInterface
{
    private const string EntryPrefix = "Lumo";

    /// <summary>
    /// Addresses by full name, prefix included. A failed search throws before it is stored, so the
    /// next call searches again. The dictionary has no lock.
    /// </summary>
    private static readonly Dictionary<string, nint> s_Entries = [];

    private static void CallAndLog(string name, params object?[] arguments)
    {
        try
        {
            Call(name, arguments);
        }
        catch (Exception exception)
        {
            Log.Error($"{name} failed: {exception.Message}");
        }
    }

    private static void Call(string name, params object?[] arguments)
    {
        nint entry = FindEntry(EntryPrefix + name);
        // Comes after the search, so a missing entry point leaves no text to free.
        nint[] words = Array.ConvertAll(arguments, ToWord);
        try
        {
            Invoke(entry, words);
        }
        finally
        {
            // Only texts own memory here. It is freed as soon as the call returns, so the library
            // has to copy any text it needs later.
            for (int i = 0; i < words.Length; i++)
                if (arguments[i] is string)
                    Marshal.FreeCoTaskMem(words[i]);
        }
    }

    private static nint FindEntry(string name)
    {
        if (s_Entries.TryGetValue(name, out nint known))
            return known;
        // PlatformServices.PublisherLibrary is asked only when the library can't be loaded. If it
        // loads but lacks the name, GetExport throws and there is no fallback.
        return s_Entries[name] = NativeLibrary.TryLoad(DLL_NAME, typeof(NativeDllInterface).Assembly, null, out nint library)
            ? NativeLibrary.GetExport(library, name)
            : PlatformServices.PublisherLibrary?.Invoke(name) ?? throw new DllNotFoundException($"{DLL_NAME} can't be loaded");
    }

    /// <summary>
    /// Null becomes 0, and so does any type not listed, such as a bool or a long, without an error.
    /// A callback's pointer is valid only while its delegate is alive, so the caller has to hold on
    /// to it.
    /// </summary>
    private static nint ToWord(object? argument) => argument switch
    {
        string text => Marshal.StringToCoTaskMemUTF8(text),
        int number => number,
        Delegate callback => Marshal.GetFunctionPointerForDelegate(callback),
        _ => 0,
    };

    /// <summary>
    /// The length picks the signature, so an entry point with another number of parameters, such as
    /// eight, needs a case of its own.
    /// </summary>
    private static void Invoke(nint entry, nint[] w)
    {
        switch (w.Length)
        {
            case 0: ((delegate* unmanaged[Cdecl]<void>)entry)(); break;
            case 1: ((delegate* unmanaged[Cdecl]<nint, void>)entry)(w[0]); break;
            case 2: ((delegate* unmanaged[Cdecl]<nint, nint, void>)entry)(w[0], w[1]); break;
            case 3: ((delegate* unmanaged[Cdecl]<nint, nint, nint, void>)entry)(w[0], w[1], w[2]); break;
            case 4: ((delegate* unmanaged[Cdecl]<nint, nint, nint, nint, void>)entry)(w[0], w[1], w[2], w[3]); break;
            case 5: ((delegate* unmanaged[Cdecl]<nint, nint, nint, nint, nint, void>)entry)(w[0], w[1], w[2], w[3], w[4]); break;
            case 6: ((delegate* unmanaged[Cdecl]<nint, nint, nint, nint, nint, nint, void>)entry)(w[0], w[1], w[2], w[3], w[4], w[5]); break;
            case 7: ((delegate* unmanaged[Cdecl]<nint, nint, nint, nint, nint, nint, nint, void>)entry)(w[0], w[1], w[2], w[3], w[4], w[5], w[6]); break;
            // The shape of LumoPayChannelForOpenUrl: a channel, twelve texts and a callback.
            case 14:
                ((delegate* unmanaged[Cdecl]<nint, nint, nint, nint, nint, nint, nint, nint, nint, nint, nint, nint, nint, nint, void>)entry)(
                    w[0], w[1], w[2], w[3], w[4], w[5], w[6], w[7], w[8], w[9], w[10], w[11], w[12], w[13]);
                break;
            default: throw new ArgumentException($"No entry point takes {w.Length} arguments");
        }
    }
}
