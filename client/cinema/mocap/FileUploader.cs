/*
 * Posts a file and its form fields, and hands back the server's answer as text. UploadAsync starts
 * a ThreadUploader and looks at it once per step until the worker is done, while Upload does the
 * same work on the calling thread. Both end in Send, which streams the body and then reads the
 * answer. Exceptions reach the caller as a small JSON text with code -1. Only the current worker
 * may report: Stop or a newer upload takes its place and silences its callback.
 */
using System.Collections;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Engine.Web;

namespace Client.Cinema;

/// <summary>Sends a file with some fields as a multipart form: at once, or one at a time on a worker thread. Owned by <see cref="VizovaManager"/>.</summary>
public sealed class FileUploader(string url)
{
    public delegate void UploadCallback(string result);

    public delegate void UploadProgress(float progress);

    /// <summary>One upload on a thread of its own. Its result is read only after it has stopped waiting.</summary>
    public sealed class ThreadUploader
    {
        private readonly CancellationTokenSource m_Stop = new();
        /// <summary>
        /// Guards the two plain fields below it. The worker writes them before it clears this
        /// volatile flag, so a reader that has seen false also sees the final result.
        /// </summary>
        private volatile bool thread_wait = true;
        private volatile float m_Progress;
        private bool m_IsUploadSucc = true;
        private string m_Result = "";

        /// <summary>
        /// The worker starts within the constructor. As a background thread it doesn't keep the
        /// process alive.
        /// </summary>
        public ThreadUploader(string url, string fileKey, string filePath, OrderedDictionary<string, string> fields)
            => new Thread(() => Run(url, fileKey, filePath, fields)) { IsBackground = true, Name = "File upload" }.Start();

        public string result => m_Result;
        public bool isUploadSucc => m_IsUploadSucc;
        public bool keepWaiting => thread_wait;
        public float progress => m_Progress;

        /// <summary>
        /// Only asks for the end; keepWaiting stays true until the worker has noticed and left Run.
        /// </summary>
        public void Stop() => m_Stop.Cancel();

        private void Run(string url, string fileKey, string filePath, OrderedDictionary<string, string> fields)
        {
            // Everything is caught here, because an exception that leaves a thread's method would
            // end the whole process.
            try
            {
                string? answer = Send(url, fileKey, filePath, fields, share => m_Progress = share, m_Stop.Token);
                (m_Result, m_IsUploadSucc) = (answer ?? "", answer != null);
            }
            catch (Exception exception)
            {
                (m_Result, m_IsUploadSucc) = (Exception2Json(exception), false);
            }
            // Has to stay the last write, after the result and the success flag.
            thread_wait = false;
        }
    }

    private const int BlockSize = 32768;
    /// <summary>
    /// Progress runs to 0.8 while the file is written, stands at 0.9 once the body is complete, and
    /// reaches 1 when the answer has been read.
    /// </summary>
    private const float ShareOfFile = 0.8f, ShareWhenSent = 0.9f;
    internal const double IdleSeconds = 100;

    private string m_Url = url;
    private ThreadUploader? m_ThreadUploader;
    private float m_CurProgress;

    /// <summary>Each worker keeps its own progress, so one that was stopped can't disturb the next.</summary>
    public float curProgress => m_ThreadUploader?.progress ?? m_CurProgress;

    /// <summary>
    /// Counts for uploads that begin afterwards; a running worker was given its own address.
    /// </summary>
    public void Init(string url) => m_Url = url;

    public void OnUploadProgress(float progress) => m_CurProgress = progress;

    public IEnumerator UploadAsync(string fileKey, string filePath, string?[]? key, string?[]? value, UploadCallback? callback)
    {
        // Cancels the worker before this one, so that at most one upload is current.
        Stop();
        var upload = m_ThreadUploader = new ThreadUploader(m_Url, fileKey, filePath, FormFields(key, value));
        // Yields at least once, so the callback comes in a later step than the one that starts the
        // worker.
        do
            yield return null;
        while (upload.keepWaiting);

        // A different or missing current worker means that this upload was given up meanwhile, and
        // its result is dropped.
        if (m_ThreadUploader == upload)
            callback?.Invoke(upload.result);
    }

    /// <summary>Blocks until the answer is there.</summary>
    public string Upload(string fileKey, string filePath, string?[]? key, string?[]? value)
    {
        try
        {
            return HttpUploadFile(m_Url, fileKey, filePath, FormFields(key, value), progress: null);
        }
        catch (Exception exception)
        {
            return Exception2Json(exception);
        }
    }

    public void Stop()
    {
        m_ThreadUploader?.Stop();
        (m_ThreadUploader, m_CurProgress) = (null, 0);
    }

    /// <summary>The server's answer; empty when there is none to read. Throws when the file can't be sent.</summary>
    public static string HttpUploadFile(string url, string fileKey, string filePath, OrderedDictionary<string, string> fields, UploadProgress? progress)
        => Send(url, fileKey, filePath, fields, progress, CancellationToken.None) ?? "";

    public static string Exception2Json(Exception? error)
    {
        // Double quotes become apostrophes, and the encoder then escapes what JSON can't hold as
        // it is, so the backslash in C:\a is doubled. A missing or empty message becomes "error".
        string message = error?.Message is { Length: > 0 } text ? text.Replace('"', '\'') : "error";
        return $"{{\"code\": -1, \"info\": \"{JsonEncodedText.Encode(message, JavaScriptEncoder.UnsafeRelaxedJsonEscaping)}\"}}";
    }

    /// <summary>Keys with the values at their places, as far as both reach, without the empty keys.</summary>
    internal static IEnumerable<(string Name, string Value)> Pairs(string?[]? key, string?[]? value)
        => (key ?? []).Zip(value ?? [], static (name, text) => (Name: name ?? "", Value: text ?? "")).Where(static pair => pair.Name.Length > 0);

    private static OrderedDictionary<string, string> FormFields(string?[]? key, string?[]? value)
    {
        OrderedDictionary<string, string> fields = [];
        // A repeated name is sent as one field with its values joined: a=1 and a=2 become a=1,2,
        // at the place of the first.
        foreach (var (name, text) in Pairs(key, value))
            fields[name] = fields.TryGetValue(name, out string? earlier) ? $"{earlier},{text}" : text;
        return fields;
    }

    /// <summary>Null when all was sent and no answer could be read.</summary>
    private static string? Send(string url, string fileKey, string filePath, OrderedDictionary<string, string> fields, UploadProgress? progress,
        CancellationToken stop)
    {
        string boundary = $"---------------------------{DateTime.Now.Ticks:x}";
        // Opened before the request, so an unreadable file throws before anything is sent.
        using var file = File.OpenRead(filePath);
        // Tells two failures apart. Before the body is complete an IOException goes on to the
        // caller; afterwards the file has been sent and only the answer is lost, which gives null.
        // A cancelled upload throws in either case.
        bool isSent = false;
        try
        {
            using var answer = new StreamReader(WebStream.Post(url, $"multipart/form-data; boundary={boundary}", WriteBody, IdleSeconds, stop));
            string text = answer.ReadToEnd();
            progress?.Invoke(1);
            return text;
        }
        catch (IOException exception) when (isSent && !stop.IsCancellationRequested)
        {
            Log.Error($"Error uploading file{exception.Message}");
            return null;
        }

        void WriteBody(Stream body)
        {
            string partStart = $"\r\n--{boundary}\r\nContent-Disposition: form-data; name=";
            foreach (var (name, value) in fields)
                Write(body, $"{partStart}{Quoted(name)}\r\n\r\n{value}");
            Write(body, $"{partStart}{Quoted(fileKey)}; filename={Quoted(Path.GetFileName(filePath))}\r\nContent-Type: multipart/form-data\r\n\r\n");
            WriteFile(body, file, progress);
            Write(body, $"\r\n--{boundary}--\r\n");
            isSent = true;
            progress?.Invoke(ShareWhenSent);
        }
    }

    private static void WriteFile(Stream body, FileStream file, UploadProgress? progress)
    {
        byte[] block = new byte[BlockSize];
        // Rewinds, so that a repeated run of the body writer would send the file from its start.
        file.Position = 0;
        // A read may fill only part of the block, so just the bytes it counted are written. An
        // empty file skips the loop, and with it the division by its length.
        while (file.Read(block) is > 0 and var count)
        {
            body.Write(block, 0, count);
            body.Flush();
            // Half of the file gives 0.4.
            progress?.Invoke((float)file.Position / file.Length * ShareOfFile);
        }
    }

    private static void Write(Stream body, string text) => body.Write(Encoding.UTF8.GetBytes(text));

    // Escapes a name as browsers do, so that quotes and line breaks in it can't end its header.
    private static string Quoted(string name) => $"\"{name.Replace("\"", "%22").Replace("\r", "%0D").Replace("\n", "%0A")}\"";
}
