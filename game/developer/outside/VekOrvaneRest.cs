using System.IO;
using System.Net.Http;
using System.Security.Cryptography;
using System.Text;
using VekUtil;
using Velvet.Developer;

namespace VekOrvane;

/// <summary>
/// Asks the older service of the board, one question after the other, with sealed contents. Without its address and password in the settings
/// nobody is asked. Nothing in play asks it.
/// </summary>
public sealed class VekOrvaneRest : Component
{
    /// <summary>Hears the number of a question and the opened answer, or why there is none.</summary>
    public delegate void VekOrvaneRestDelegate(int id, string resJson);

    private const string AddressSetting = "orvaneAddress", PasswordSetting = "orvanePassword";
    private const string ServiceName = "pantrypop";
    private const string EmptyAnswer = "request error : response length <= 0";
    private const int IvSize = 32;
    private const int LongestAnswer = 1024 * 1024;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private static VekOrvaneRest? instance;

    private readonly HttpClient client = new() { Timeout = Patience, MaxResponseContentBufferSize = LongestAnswer };

    static VekOrvaneRest() => World.OnReset(static () => instance = null);

    public event VekOrvaneRestDelegate? OnOrvaneResponse;

    /// <summary>Made with its first use, for all scenes.</summary>
    public static VekOrvaneRest Instance
    {
        get
        {
            if (instance == null) Scenes.Keep(new(nameof(VekOrvaneRest)) { (instance = new()) });
            return instance;
        }
    }

    public void post(int id, string funcName, string jsonStr) => HttpsPost(id, funcName, jsonStr);

    /// <summary>Comes back when the answer has been heard, or nobody has answered for some seconds.</summary>
    public void HttpsPost(int id, string funcName, string jsonStr)
    {
        if (funcName.Length == 0 || !funcName.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_'))
            throw new ArgumentException($"\"{funcName}\" is no function of the service");
        if (!Settings.Has(AddressSetting) || !Settings.Has(PasswordSetting))
        {
            Log.Warning("The older service has no address or no password here, so nobody is asked.");
            return;
        }
        try
        {
            Hear(id, Ask(BodyOf(funcName, jsonStr)));
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or IOException or FormatException or CryptographicException)
        {
            if (Loading.Instance is { } overlay && overlay != null) overlay.SetShow(false, default);
            Log.Error($"서버나 인터넷에 문제가 있습니다. {error.Message}");
        }
    }

    /// <summary>What is asked, as the service reads it: nothing in it is escaped.</summary>
    public static string BodyOf(string funcName, string jsonStr) =>
        $"serviceName={ServiceName}&function={funcName}&data={VekCrypt.AESEncrypt256(jsonStr, Settings.Get(PasswordSetting)!, IvSize)}&length={jsonStr.Length}";

    protected override void OnDestroyed() => client.Dispose();

    private byte[] Ask(string body)
    {
        using var request = getRequest();
        request.Content = new StringContent(body, Encoding.UTF8, "application/x-www-form-urlencoded");
        using var answer = client.Send(request);
        answer.EnsureSuccessStatusCode();
        using var content = new MemoryStream();
        answer.Content.ReadAsStream().CopyTo(content);
        return content.ToArray();
    }

    /// <summary>Only sealed lines are used, except to a server on this machine.</summary>
    private static HttpRequestMessage getRequest()
    {
        var address = new Uri(Settings.Get(AddressSetting)!);
        return address.Scheme == Uri.UriSchemeHttps || address.IsLoopback
            ? new(HttpMethod.Post, address)
            : throw new HttpRequestException($"{address.Host} is not asked without https");
    }

    private void Hear(int id, byte[] answer)
    {
        if (OnOrvaneResponse is not { } told) return;
        told(id, answer switch
        {
            [] => EmptyAnswer,
            _ => VekCrypt.AESDecrypt256(Encoding.UTF8.GetString(answer), Settings.Get(PasswordSetting)!, IvSize),
        });
    }
}
