using SDL;
using static SDL.SDL3;

namespace Engine.Window;

/// <summary>What the player's keyboard layout has on the keys.</summary>
public static class Keyboard
{
    /// <summary>Called when the player has switched to another layout, on the main thread.</summary>
    public static event Action? LayoutChanged;

    /// <summary>
    /// Returns what is printed on a key, such as "Z" for <see cref="Key.W"/> on a French keyboard. If the layout has no Latin letters, it is the Latin
    /// letter that such keyboards also have there.
    /// </summary>
    public static string NameOf(Key key)
    {
        string? name = SDL_GetKeyName(SDL_GetKeyFromScancode((SDL_Scancode)key, SDL_Keymod.SDL_KMOD_NONE, key_event: true));
        return string.IsNullOrEmpty(name) ? key.ToString() : name;
    }

    internal static void NotifyLayout() => LayoutChanged?.Invoke();
}
