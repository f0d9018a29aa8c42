using System.Text;
using Velvet.ChipCore;

namespace Velvet.Extras;

/// <summary>A question with the type of its answer.</summary>
public sealed class WebCommand<RES> : WebCommandBase where RES : ResPacketBase
{
    public Action<RES?>? OnComplete;
    public ReqPacketBase? req;
    public RES? res;
    public string SubUrl = "";

    /// <summary>One that is sent as JSON.</summary>
    public static WebCommand<RES> MakeCommand(string subUrl, ReqPacketBase req, Action<RES?>? callback, bool tryRetry = false) =>
        new WebCommand<RES> { requestBodyJson = true }.With(subUrl, req, callback, tryRetry, NetworkManager.Instance?.URL + subUrl);

    /// <summary>One that is sent as a form.</summary>
    public static WebCommand<RES> MakeForm(
        string subUrl, ReqPacketBase req, Action<RES?>? callback, bool toToolServer = false, bool tryRetry = false, bool ignoreNetworkOrder = false) =>
        new WebCommand<RES> { IsRetComressed = req.zip == 1, IgnoreNetworkOrder = ignoreNetworkOrder }
            .With(subUrl, req, callback, tryRetry, (toToolServer ? NetworkManager.Instance?.MapToolURL : NetworkManager.Instance?.URL) + subUrl);

    /// <summary>A form for the tool that levels are made with.</summary>
    public static WebCommand<RES> MakeFormForMapTool(string subUrl, ReqPacketBase req, Action<RES?>? callback, bool tryRetry = false) =>
        new WebCommand<RES>().With(subUrl, req, callback, tryRetry, $"{NetworkManager.Instance?.MapToolURL}{subUrl}?is_mobile=m");

    /// <summary>The characters of a text as they lie in memory, two bytes each.</summary>
    public static byte[] GetBytes(string text) => Encoding.Unicode.GetBytes(text);

    public void AES128(string key) => AES128Key = key;

    public override void Pack()
    {
        reqBase = req;
        if (req is not null) RequestString = PlainJson.Write(req);
    }

    /// <summary>What has asked may be gone by now; errors are not handed on.</summary>
    public override void Complete()
    {
        if (OnComplete is null || OnComplete.Target is WorldItem asker && asker == null) return;
        if (res is IPacketBaseError error && error.IsError() && res.crypt_fail < 1) return;
        OnComplete(res);
    }

    private WebCommand<RES> With(string subUrl, ReqPacketBase request, Action<RES?>? callback, bool tryRetry, string url)
    {
        (SubUrl, req, OnComplete, IsRetry) = (subUrl, request, callback, tryRetry);
        (URL, TimeOut) = (url, DefaultTimeout);
        MakeKey();
        AES128(NetworkManager.Instance?.GetPacketKey() ?? "");
        return this;
    }
}
