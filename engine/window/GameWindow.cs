using System.Numerics;
using Engine.Device;
using Engine.Pictures;
using SDL;
using static SDL.SDL3;

namespace Engine.Window;

/// <summary>
/// The game's only window, with its OpenGL 3.3 context. Off screen, it is a picture in memory that behaves in the same way. Only the thread that
/// opened the window may use it.
/// </summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const int LastOfAscii = 127;

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private float _pixelsPerUnit = 1;
    private bool _disposed;
    private bool _isPaused;
    private bool _holdsMouse;

    private GameWindow(WindowOptions options)
    {
        // A finger isn't a mouse too, and a pen, which is a mouse, isn't a finger too. Otherwise each of their movements would count twice.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);

        // The text fields themselves show what an input method composes, and hide it in a password.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);

        // Desktops group windows by the identifier, and show the name, for example in the mixer.
        SDL_SetAppMetadata(Product.Name, Product.Version, Product.Identifier);
        StartVideo(options.OffScreen);
        IsOffScreen = SDL_GetCurrentVideoDriver() == "offscreen";

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);

        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (options.FullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;

        var (width, height) = IsOffScreen ? (options.Width, options.Height) : FitOnScreen(options.Width, options.Height);
        _window = SDL_CreateWindow(options.Title, width, height, flags);
        if (_window == null)
            throw new WindowException("No window could be opened");
        if (options.Icon != null)
            SetIcon(options.Icon);

        _context = SDL_GL_CreateContext(_window);
        if (_context == null)
        {
            var reason = new WindowException("OpenGL 3.3 is not available");
            SDL_DestroyWindow(_window);
            throw reason;
        }

        SDL_GL_SetSwapInterval(options.WaitForScreen && !IsOffScreen ? 1 : 0);
        HasFocus = true;
        ReadSize();
        if (!IsOffScreen)
            Clipboard.Desktop = (static () => SDL_GetClipboardText() ?? "", static text => SDL_SetClipboardText(text));
    }

    private readonly int _thread = Environment.CurrentManagedThreadId;

    /// <summary>The open window, or null.</summary>
    public static GameWindow? Current { get; private set; }

    /// <summary>True if a window is open and belongs to the current thread. Frames on other threads aren't drawn.</summary>
    public static bool IsOpenHere => Current?._thread == Environment.CurrentManagedThreadId;

    /// <summary>The width of the picture in pixels. All screen positions use these pixels.</summary>
    public int Width { get; private set; }

    /// <summary>The height of the picture in pixels.</summary>
    public int Height { get; private set; }

    /// <summary>
    /// The size of the window's surface, to which the picture is scaled. It differs from the picture's size only after <see cref="SetPictureSize"/>.
    /// </summary>
    public int SurfaceWidth { get; private set; }

    public int SurfaceHeight { get; private set; }

    public bool IsOffScreen { get; }

    public bool HasFocus { get; private set; }

    /// <summary>True when the user or the system wants to close the program. The program decides whether to do it.</summary>
    public bool CloseRequested { get; private set; }

    /// <summary>Called before the window closes. This is the last chance to read data back from the graphics device.</summary>
    internal static event Action? Closing;

    public event Action<int, int>? Resized;

    public event Action<bool>? FocusChanged;

    /// <summary>Called when the window was minimised (true) or restored (false).</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>In full-screen mode, true uses the display exclusively. False covers the desktop with a window.</summary>
    public bool IsExclusive
    {
        get => SDL_GetWindowFullscreenMode(_window) != null;
        set
        {
            SDL_SetWindowFullscreenMode(_window, value ? SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(_window)) : null);
            SDL_SyncWindow(_window);
            ReadSize();
        }
    }

    public bool IsFullScreen
    {
        get => (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set
        {
            SDL_SetWindowFullscreen(_window, value);
            SDL_SyncWindow(_window);
            ReadSize();
        }
    }

    /// <summary>
    /// When true, the picture of a frame is shown just before the next one is drawn. Used for software renderers, which draw while the game already
    /// calculates the next frame.
    /// </summary>
    public bool PresentsLate { get; set; }

    /// <exception cref="WindowException">There is no display or no OpenGL 3.3.</exception>
    public static GameWindow Open(WindowOptions options)
    {
        if (Current != null)
            throw new InvalidOperationException("The game has one window, and it is open already.");
        return Current = new GameWindow(options);
    }

    /// <summary>If there is a display, shows an error in a box of its own and waits until it is closed. For when no window could be opened.</summary>
    public static void ShowError(string title, string text)
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) != 0)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
    }

    public void Resize(int width, int height)
    {
        SDL_SetWindowSize(_window, (int)(width / _pixelsPerUnit), (int)(height / _pixelsPerUnit));
        SDL_SyncWindow(_window);
        ReadSize();
    }

    /// <summary>Draws the picture with fewer pixels than the window has, which is faster. This is reset when the window's size changes.</summary>
    public void SetPictureSize(int width, int height)
    {
        if (width < 1 || height < 1 || width == Width && height == Height)
            return;
        Width = width;
        Height = height;
        TellSize();
    }

    /// <summary>Returns the address of an OpenGL function, or 0 if it doesn't exist.</summary>
    public nint FindGraphicsFunction(string name) => SDL_GL_GetProcAddress(name);

    /// <summary>Handles all events since the last call and starts the next frame of <see cref="Input"/>.</summary>
    public void ReadEvents()
    {
        HoldMouse(Cursor.IsLocked && HasFocus);
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            Handle(in happened);
        Input.NextFrame();
    }

    /// <summary>Shows the finished picture in the window.</summary>
    public void Present()
    {
        if (!IsOffScreen)
            SDL_GL_SwapWindow(_window);
    }

    /// <summary>
    /// Starts text input with the keyboard and the system's input method. The area is that of the caret, in pixels from the lower left.
    /// </summary>
    /// <param name="isSecret">Asks the input method to remember nothing of the text.</param>
    public void StartTextInput(Vector2 corner, Vector2 size, bool isSecret)
    {
        SDL_Rect area;
        var unit = PixelsPerUnit;
        area.x = (int)(corner.X / unit.X);
        area.y = (int)((Height - corner.Y - size.Y) / unit.Y);
        area.w = (int)(size.X / unit.X);
        area.h = (int)(size.Y / unit.Y);
        SDL_SetTextInputArea(_window, &area, 0);
        var kind = SDL_CreateProperties();
        SDL_SetNumberProperty(kind, SDL_PROP_TEXTINPUT_TYPE_NUMBER, (long)(isSecret ? SDL_TextInputType.SDL_TEXTINPUT_TYPE_TEXT_PASSWORD_HIDDEN : SDL_TextInputType.SDL_TEXTINPUT_TYPE_TEXT));
        SDL_StartTextInputWithProperties(_window, kind);
        SDL_DestroyProperties(kind);
    }

    public void StopTextInput() => SDL_StopTextInput(_window);

    public void Dispose()
    {
        if (_disposed)
            return;

        _disposed = true;
        if (IsOpenHere)
            Closing?.Invoke();
        Clipboard.Desktop = null;
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        Current = null;
    }

    private void SetIcon(Picture icon)
    {
        fixed (Color32* pixels = icon.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, icon.Width * sizeof(Color32));
            SDL_SetWindowIcon(_window, surface);
            SDL_DestroySurface(surface);
        }
    }

    private static void StartVideo(bool offScreen)
    {
        FreedMemory.Keep();

        // With the first setting, Mesa drivers handle calls on a separate thread. Without the second, they print a message about it at each start.
        SDL_setenv_unsafe("mesa_glthread"u8, "true"u8, 0);
        SDL_setenv_unsafe("MESA_DEBUG"u8, "silent"u8, 0);
        if (offScreen)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new WindowException(offScreen ? "Drawing in memory is not available" : "No display can be reached");
    }

    /// <summary>A window must not be larger than the display, because parts of it couldn't be reached.</summary>
    private static (int Width, int Height) FitOnScreen(int width, int height)
    {
        SDL_Rect free;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free) ? (Math.Min(width, free.w), Math.Min(height, free.h)) : (width, height);
    }

    private void ReadSize()
    {
        int width, height, units;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        SDL_GetWindowSize(_window, &units, null);
        _pixelsPerUnit = units > 0 ? (float)width / units : 1;
        if (width == SurfaceWidth && height == SurfaceHeight)
            return;

        SurfaceWidth = Width = width;
        SurfaceHeight = Height = height;
        TellSize();
    }

    private void TellSize()
    {
        // Screen positions are measured from the lower left corner, so they change with the size. A drag that continued would jump.
        Input.FeedReleasePointers();
        Resized?.Invoke(Width, Height);
    }

    /// <summary>How many pixels of the picture correspond to one of the units that the system uses for positions.</summary>
    private Vector2 PixelsPerUnit => new Vector2(Width, Height) / new Vector2(SurfaceWidth, SurfaceHeight) * _pixelsPerUnit;

    private Vector2 Place(float x, float y)
    {
        var unit = PixelsPerUnit;
        return new Vector2(x * unit.X, Height - y * unit.Y);
    }

    private void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                CloseRequested = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                ReadSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                ChangeFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                ChangeFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                ChangePause(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                ChangePause(false);
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                LowMemory.Notify();
                break;
            default:
                HandleInput(in happened);
                break;
        }
    }

    private void HoldMouse(bool holds)
    {
        if (_holdsMouse == holds)
            return;
        _holdsMouse = holds;

        // While the cursor was locked, the system kept moving the hidden cursor. This puts it back to where it was.
        if (!holds)
            SDL_WarpMouseInWindow(_window, Input.MousePosition.X / PixelsPerUnit.X, (Height - Input.MousePosition.Y) / PixelsPerUnit.Y);
        SDL_SetWindowRelativeMouseMode(_window, holds);
    }

    private void ChangeFocus(bool focused)
    {
        if (!focused)
            Input.FeedReleaseAll();
        if (HasFocus == focused)
            return;

        HasFocus = focused;
        FocusChanged?.Invoke(focused);
    }

    private void ChangePause(bool paused)
    {
        if (_isPaused == paused)
            return;
        _isPaused = paused;
        PauseChanged?.Invoke(paused);
    }

    private void HandleInput(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Input.FeedKey((Key)happened.key.scancode, happened.key.down, happened.key.repeat, Modifiers(happened.key.mod), TypedKey(happened.key));
                break;
            case SDL_EventType.SDL_EVENT_KEYMAP_CHANGED:
                Keyboard.NotifyLayout();
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.FeedText(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Input.FeedComposing(happened.edit.GetText() ?? "", happened.edit.start, happened.edit.length);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when _holdsMouse:
                Input.FeedLockedMouseMove(new Vector2(happened.motion.xrel, -happened.motion.yrel) * PixelsPerUnit);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.FeedMouseMove(Place(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                var place = _holdsMouse ? Input.MousePosition : Place(happened.button.x, happened.button.y);
                Input.FeedMouseButton(ButtonNumber(happened.button.button), happened.button.down, place);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.FeedWheel(new Vector2(happened.wheel.x, happened.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Input.FeedTouch((long)happened.tfinger.fingerID, Phase(happened.Type), new Vector2(happened.tfinger.x * Width, (1 - happened.tfinger.y) * Height));
                break;
        }
    }

    // Text fields know commands such as Ctrl+C by their letter. All other keys are known by their place.
    private static Key TypedKey(in SDL_KeyboardEvent pressed)
    {
        var place = (Key)pressed.scancode;
        int character = (int)pressed.key;
        return character switch
        {
            >= 'a' and <= 'z' => Key.A + (character - 'a'),
            > 0 and <= LastOfAscii when place is >= Key.A and <= Key.Z => Key.None,
            _ => place
        };
    }

    private static TouchPhase Phase(SDL_EventType type) => type switch
    {
        SDL_EventType.SDL_EVENT_FINGER_DOWN => TouchPhase.Began,
        SDL_EventType.SDL_EVENT_FINGER_MOTION => TouchPhase.Moved,
        SDL_EventType.SDL_EVENT_FINGER_UP => TouchPhase.Ended,
        _ => TouchPhase.Cancelled
    };

    // SDL counts the buttons as left, middle, right; the game as left, right, middle.
    private static int ButtonNumber(byte button) => button switch { 1 => 0, 2 => 2, 3 => 1, _ => button - 1 };

    private static KeyModifiers Modifiers(SDL_Keymod mod) =>
        ((mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0) |
        ((mod & SDL_Keymod.SDL_KMOD_CTRL) != 0 ? KeyModifiers.Control : 0) |
        ((mod & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0) |
        ((mod & SDL_Keymod.SDL_KMOD_GUI) != 0 ? KeyModifiers.Super : 0);
}
