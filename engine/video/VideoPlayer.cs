using Engine.Audio;
using Engine.Web;

namespace Engine.Video;

/// <summary>
/// Plays a film with its sound. It is decoded in separate processes, so the main thread only has to copy finished pictures. Nothing is shown until
/// the first picture is decoded.
/// </summary>
public sealed partial class VideoPlayer : Component
{
    /// <summary>When a film repeats, it is opened again this many seconds before its end, so that there is no pause.</summary>
    private const double OpenAgainBefore = 1;

    private Task<VideoFacts>? _reading;
    private VideoProgram? _reader;
    private VideoFacts? _facts;
    private string _opened = "";
    private Film? _film;
    private Film? _next;
    private Voice? _voice;
    private bool _wantsToPlay;
    private bool _showsOne;
    private float _directVolume = 1;

    /// <summary>A file path, a "file://" address or a web address.</summary>
    [Authored]
    public string Address = "";

    [Authored]
    public bool Loop;

    [Authored]
    public bool PlayOnStart = true;

    [Authored]
    public VideoSound SoundMode = VideoSound.Direct;

    /// <summary>The audio source that plays the sound if the mode is <see cref="VideoSound.Source"/>.</summary>
    [Authored]
    public AudioSource? SoundSource;

    /// <summary>Called with the reason when the film can't be shown.</summary>
    public event Action<string>? Failed;

    /// <summary>Called when the first picture is visible.</summary>
    public event Action? Prepared;

    /// <summary>Called at the end of the film, even if it then starts again.</summary>
    public event Action? EndReached;

    public bool IsPrepared { get; private set; }

    /// <summary>False while the film is prepared or paused and after its end.</summary>
    public bool IsPlaying => IsPrepared && _wantsToPlay && !IsPaused;

    public bool IsPaused { get; private set; }

    /// <summary>The length in seconds. 0 until the film is prepared.</summary>
    public double Length => _facts?.Length ?? 0;

    /// <summary>Pictures per second. 0 until the film is prepared.</summary>
    public double FrameRate => _facts?.FrameRate ?? 0;

    /// <summary>The volume if the mode is <see cref="VideoSound.Direct"/>.</summary>
    public float DirectVolume
    {
        get => _directVolume;
        set
        {
            _directVolume = Math.Clamp(value, 0, 1);
            if (_voice is { } voice && SoundMode == VideoSound.Direct)
                voice.Gains = new VoiceGains(_directVolume, 0, 0, _directVolume);
        }
    }

    /// <summary>The current time within the film in seconds. Setting it jumps to that time and shows the picture there, even while paused.</summary>
    public double PlayTime
    {
        get => Math.Min(_film?.Time ?? 0, Length > 0 ? Length : double.MaxValue);
        set
        {
            if (_facts is not null)
                Open(Math.Clamp(value, 0, Math.Max(Length - 1 / FrameRate, 0)));
        }
    }

    /// <summary>Opens the film and shows its first picture without playing it.</summary>
    public void Prepare()
    {
        if (!IsActiveAndEnabled || _reading is not null || (_film is not null && _opened == Address))
            return;
        Close();
        _opened = Address;
        string address = Address;
        _reading = Task.Run(() => VideoFacts.Read(address, program => _reader = program));
    }

    /// <summary>Plays the film or continues after a pause. After its end it starts again.</summary>
    public void Play()
    {
        Prepare();
        if (IsPrepared && !_wantsToPlay && _film is { IsOver: true })
            Open(0);
        _wantsToPlay = true;
        IsPaused = false;
        HoldSound(false);
    }

    public void Pause()
    {
        IsPaused = _wantsToPlay;
        HoldSound(true);
    }

    /// <summary>Stops playing and closes the film.</summary>
    public void Stop()
    {
        Close();
        _wantsToPlay = IsPaused = false;
    }

    protected internal override void OnEnabled()
    {
        // Also continues what was requested while the object was hidden.
        if (Address.Length == 0)
            return;
        if (IsPaused)
            Prepare();
        else if (PlayOnStart || _wantsToPlay)
            Play();
    }

    protected internal override void OnDisabled() => Stop();

    protected internal override void OnUpdate()
    {
        if (_reading is { IsCompleted: true })
            TakeFacts();
        if (_film is null)
            return;
        if (AudioOutput.FollowsFrames)
            WaitForPicture(_film);
        if (_film.Failure is { } failure)
            Fail(failure);
        else if (!IsPrepared || _showsOne)
            ShowFirst(_film);
        else if (IsPlaying)
            GoOn(_film);
    }

    private void TakeFacts()
    {
        Task<VideoFacts> reading = _reading!;
        _reading = null;
        _reader = null;
        if (reading.IsCompletedSuccessfully)
        {
            _facts = reading.Result;
            Open(0);
            return;
        }
        Fail(reading.Exception?.InnerException?.Message ?? "the film cannot be read");
    }

    private void Open(double start)
    {
        CloseFilm();
        _film = new Film(_opened, _facts!, start);
        _showsOne = true;
    }

    // Called after opening the film and after a jump. Shows the picture at that time first and then starts the sound.
    private void ShowFirst(Film film)
    {
        if (!film.IsReady)
            return;
        ShowDue(film);
        _showsOne = false;
        StartSound(film);
        if (IsPrepared)
            return;
        IsPrepared = true;
        Prepared?.Invoke();
    }

    private void GoOn(Film film)
    {
        film.Advance(Time.UnscaledDelta, _voice is { HasEnded: false });
        ShowDue(film);
        if (Loop && _next is null && Length - film.Time < OpenAgainBefore)
            _next = new Film(_opened, _facts!, 0);
        if (!film.IsOver)
            return;

        if (Loop)
            Repeat();
        else
            _wantsToPlay = false;
        EndReached?.Invoke();
    }

    private void Repeat()
    {
        Film? next = _next;
        _next = null;
        CloseFilm();
        _film = next ?? new Film(_opened, _facts!, 0);
        _showsOne = true;
    }

    private void ShowDue(Film film)
    {
        if (film.Pictures.Take(film.Time) is not { } picture)
            return;
        Show(picture, _facts!.Width, _facts.Height);
        film.Pictures.GiveBack(picture);
    }

    private void StartSound(Film film)
    {
        if (film.Sound is not { } sound || SoundMode == VideoSound.None)
            return;
        bool holds = !_wantsToPlay || IsPaused;
        if (SoundMode == VideoSound.Source)
        {
            _voice = SoundSource.IsAlive() && SoundSource.IsActiveAndEnabled ? SoundSource.Play(sound, holds) : null;
            return;
        }
        _voice = new Voice(sound) { IsPaused = holds, Gains = new VoiceGains(_directVolume, 0, 0, _directVolume) };
        AudioOutput.Start();
        VoiceMix.Add(_voice);
    }

    private void HoldSound(bool hold)
    {
        if (_voice is { } voice)
            voice.IsPaused = hold;
    }

    private void Fail(string reason)
    {
        Log.Warning($"The film {WebAddress.WithoutQuery(_opened)} cannot be shown: {reason}");
        Stop();
        Failed?.Invoke(reason);
    }

    private void CloseFilm()
    {
        _voice?.Stop();
        _voice = null;
        _film?.Dispose();
        _film = null;
        _next?.Dispose();
        _next = null;
    }

    private void Close()
    {
        _reader?.Dispose();
        _reader = null;
        _reading = null;
        CloseFilm();
        _facts = null;
        IsPrepared = _hasPicture = false;
    }

    // When the game records itself or runs in a test, game time doesn't pass at normal speed. Each frame then waits for its picture.
    private static void WaitForPicture(Film film)
    {
        for (int i = 0; i < 2000 && !film.IsReady && film.Failure is null && !film.Pictures.IsAtEnd; i++)
            Thread.Sleep(1);
    }
}
