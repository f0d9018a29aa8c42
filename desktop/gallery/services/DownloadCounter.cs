using System.Globalization;
using System.IO;
using System.Security.Cryptography;
using System.Text;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using Velvet.Sessions;

namespace Velvet.Desktop.Gallery;

/// <summary>Runs the service on this machine, and shows how the download of its film goes. When the page closes, the game has its own bundles again.</summary>
internal sealed class DownloadCounter : Component
{
    private const string Policy = "show", FilmName = "film-mirror";

    /// <summary>Bytes a second.</summary>
    private const int Speed = 400_000, BreaksAfter = 300_000;

    private readonly FileServiceStandIn service = new() { IsSlow = true };
    private readonly string folder = Directory.CreateTempSubdirectory("velvet-downloads-").FullName;
    /// <summary>
    /// Set in OnCreate, and the measure of what is right: its length and hash go into the index.
    /// </summary>
    private byte[] film = [];
    /// <summary>
    /// The film's key among the service's files, with the hash in it; the switch for a false file
    /// swaps the content under this same key.
    /// </summary>
    private string served = "";

    public required Action<string> Say { get; init; }
    public required VideoPlayer Film { get; init; }
    public required UIRotateLoading Sign { get; init; }
    public required ProgressBar Bar { get; init; }

    private static AssetBundleManager Bundles => AssetBundleManager.Instance!;

    public void Fetch()
    {
        if (!Bundles.DownloadMissingAssets(true, [FilmName])) Say("It is there already");
    }

    /// <summary>Begins anew, as if nothing had been fetched yet.</summary>
    public void Begin()
    {
        Film.Stop();
        Sign.InitAreaItem("");
        Bar.Value = 0;
        // Set before the delete, which clears whatever place GetCurrentAssetFile names.
        Bundles.localAssetsPath = folder;
        Directory.Delete(Bundles.GetCurrentAssetFile(""), recursive: true);
        Directory.CreateDirectory(Bundles.GetCurrentAssetFile(""));
        // An empty set of dependencies, kept as bytes because the index must state the size and
        // hash of exactly what is written.
        var needs = Encoding.UTF8.GetBytes("""{"bundles": {}, "scenes": {}, "assets": {}}""");
        var needsName = $"{Policy}-{AssetBundleManager.DEPENDENCIES_JSON_FILE_NAME}";
        File.WriteAllBytes(Bundles.GetCurrentAssetFile(needsName), needs);
        // The film is listed here but not written to the folder, and so counts as missing until it
        // is fetched.
        File.WriteAllText(
            Bundles.GetCurrentAssetFile($"{Policy}-{AssetBundleManager.ASSETS_JSON_FILE_NAME}"),
            $$"""{"assets": [{{Line($"{Policy}-{FilmName}", film)}}, {{Line(needsName, needs)}}]}""");
        Bundles.Init(Policy, Policy, service.Address, "", code => Say(code == 0 ? "Ready" : $"No index: {code}"));
    }

    public void Toggle(PushButton button, string name, Action<bool> change)
    {
        // The caption is the state. "Breaks off: no" becomes "Breaks off: yes" and calls change
        // with true; the next click goes back with false.
        var isOn = button.Text.EndsWith("no", StringComparison.Ordinal);
        button.Text = $"{name}: {(isOn ? "yes" : "no")}";
        change(isOn);
    }

    public void BreakOff(bool isOn) => service.BreaksAfter = isOn ? BreaksAfter : 0;
    /// <summary>
    /// The zeros have the film's name and length, so the size agrees with the index and just the
    /// hash gives them away.
    /// </summary>
    public void SendSomethingElse(bool isOn) => service.Files[served] = isOn ? new byte[film.Length] : film;

    public static void UseMobileData(bool isOn)
    {
        // Comes first, so that the update below finds the new state.
        Network.Pretend(isOn ? Reach.Carrier : Reach.Local);
        NetworkStatus.Instance?.UpdateConnectType();
    }

    protected override void OnCreate()
    {
        // The pack names the film by the game's own policy, while the service and the index use
        // "show".
        film = File.ReadAllBytes(Bundles.GetPackAssetFile($"{GameConfig.CurrABPolicy()}-{FilmName}"));
        served = $"{Policy}-{FilmName}.{HashOf(film)}";
        service.Files[served] = film;
        EventManager.RegisterEvent<float, long>(AssetBundleManager.DownloadMissingAssetsProgress, ShowProgress);
        EventManager.RegisterEvent<AssetDownloader.ErrorType, AssetInfo, string>("AssetBundleManager.DownloadMissingAssetFailed", TellFault);
        EventManager.RegisterEvent<bool>(AssetBundleManager.DownloadMissingAssetsComplete, Play);
    }

    protected override void OnFirstFrame()
    {
        TrialPlayer.Begin();
        var game = GameManager_N.Instance!;
        if (game.isLaunched)
        {
            Begin();
            return;
        }
        // Subscribed before Launch, so that a quick launch is not missed.
        game.LaunchComplete.Add(OnLaunched);
        game.Launch();
    }

    protected override void OnFrame()
    {
        // Lets bytes through frame by frame: 1/60 of a second allows 6666. Unscaled time keeps the
        // speed up when the game clock is slowed or stopped.
        if (Bundles.isDownloadingMissingAssets) service.Allow((int)(Speed * Clock.UnscaledDelta));
    }

    protected override void OnDestroyed()
    {
        EventManager.UnregisterEvent<float, long>(AssetBundleManager.DownloadMissingAssetsProgress, ShowProgress);
        EventManager.UnregisterEvent<AssetDownloader.ErrorType, AssetInfo, string>("AssetBundleManager.DownloadMissingAssetFailed", TellFault);
        EventManager.UnregisterEvent<bool>(AssetBundleManager.DownloadMissingAssetsComplete, Play);
        // Matters when the page closes before the launch is complete; otherwise Begin would still
        // run for a closed page.
        GameManager_N.Instance?.LaunchComplete.Remove(OnLaunched);
        service.Dispose();
        UseMobileData(false);
        if (AssetBundleManager.Instance is not { } bundles) return;
        // Stopped before the manager is pointed back to the game's own folder, so that the film's
        // download does not run on there.
        bundles.StopDownloadMissingAssets(excludeUserSpecified: false);
        bundles.Init(GameConfig.AB_DEFAULT_POLICY, GameConfig.CurrABPolicy(), "", Path.Combine(Folders.PlayerData, "Assets"), null);
    }

    private void OnLaunched()
    {
        GameManager_N.Instance!.HasDownloadSmallNecessaryAssetBundle = true;
        Begin();
    }

    private void ShowProgress(float progress, long total)
    {
        Bar.Value = progress;
        // The total is cut to whole units of 1024 bytes: 0.5 of 2,048,000 reads as 50 % of 2000
        // kB.
        Say(string.Create(CultureInfo.InvariantCulture, $"{progress:P0} of {total / 1024} kB"));
    }

    private void TellFault(AssetDownloader.ErrorType kind, AssetInfo asset, string message) =>
        Say(kind == AssetDownloader.ErrorType.Network ? $"Broken off at {asset.DownloadProgress:P0}: goes on soon" : message);

    private void Play(bool isOnlyUserSpecified)
    {
        Say("It is there, and it is the right one");
        Bar.Value = 1;
        Sign.InitAreaItem(FilmName);
        Film.Source = Bundles.GetAssetInfo(true, FilmName)!.localFile;
        Film.Play();
    }

    /// <summary>
    /// The name goes in unescaped, so it must hold no quotes or backslashes.
    /// </summary>
    private static string Line(string name, byte[] content) => $$"""{"name": "{{name}}", "size": {{content.Length}}, "hash": "{{HashOf(content)}}"}""";

    /// <summary>
    /// Gives 32 upper-case hex digits. The served name and the index both take the hash from here,
    /// so they agree.
    /// </summary>
    private static string HashOf(byte[] content) => Convert.ToHexString(MD5.HashData(content));
}
