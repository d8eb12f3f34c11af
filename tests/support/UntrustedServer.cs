/*
 * Listens on a loopback port and answers each client that completes the TLS handshake with a fixed
 * two-byte page. The constructor makes the certificate and starts the listener before the accept
 * loop, which serves one client at a time until Dispose closes the listener.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Tests;

/// <summary>An https server that has signed its certificate itself, as somebody between the player and the real server would.</summary>
public sealed class UntrustedServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, which LocalEndpoint shows only after Start.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly ECDsa _key = ECDsa.Create();
    private readonly X509Certificate2 _certificate;

    public UntrustedServer()
    {
        _certificate = new CertificateRequest("CN=127.0.0.1", _key, HashAlgorithmName.SHA256).CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
        _listener.Start();
        _ = Accept();
    }

    public string Address => $"https://{_listener.LocalEndpoint}";

    public void Dispose()
    {
        _listener.Dispose();
        _certificate.Dispose();
        _key.Dispose();
    }

    private async Task Accept()
    {
        // A failed handshake concerns that one client, so the loop goes on to the next.
        while (true)
            try
            {
                using TcpClient client = await _listener.AcceptTcpClientAsync();
                await using var secure = new SslStream(client.GetStream());
                await secure.AuthenticateAsServerAsync(_certificate);
                await secure.WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nhi"u8.ToArray());
            }
            catch (Exception e) when (e is IOException or AuthenticationException)
            {
                // The client has refused the certificate.
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException)
            {
                // Disposing the listener makes the pending accept throw, which is how the loop
                // ends.
                return;
            }
    }
}
