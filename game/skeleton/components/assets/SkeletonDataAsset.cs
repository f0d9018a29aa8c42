using System.IO;
using MySkel;

namespace Velvet.Skeletons;

/// <summary>
/// A skeleton as components ask for it: <c>Resources.Load&lt;SkeletonDataAsset&gt;("Level/Elements/SkelBrick")</c>.
/// It names the files, reads them once, and keeps what all skeletons made of them share.
/// </summary>
[Shared]
public sealed class SkeletonDataAsset(string name)
{
    /// <summary>Skeletons are drawn at as many pixels a unit as sprites.</summary>
    private const float PackagedScale = 0.01f;

    /// <summary>Movements of packaged skeletons fade into one another, unless their owner decides otherwise.</summary>
    private const float PackagedMix = 0.2f;

    private const string Folder = "skeletons";

    private SkeletonData? skeletonData;
    private AnimationStateData? stateData;
    private bool failed;

    static SkeletonDataAsset() => Resources.AddFiles<SkeletonDataAsset>(Folder, [".skel", ".json"], FromFile);

    public string Name => name;

    /// <summary>The atlases that hold the skeleton's pictures.</summary>
    public AtlasAsset?[]? atlasAssets;

    /// <summary>The factor of all lengths.</summary>
    public float scale = 1;

    /// <summary>The skeleton's file; it is binary when its name has ".skel" in it.</summary>
    public TextAsset? skeletonJSON;

    /// <summary>Pairs of animations that take a time of their own to fade into one another.</summary>
    public string[] fromAnimation = [], toAnimation = [];
    public float[] duration = [];

    /// <summary>The fade of all other pairs, in seconds.</summary>
    public float defaultMix;

    /// <summary>The skeleton's data, read when it is asked for first; none when something is missing or damaged, which is told once.</summary>
    public SkeletonData? GetSkeletonData(bool quiet)
    {
        if (failed) return null;
        if (atlasAssets is null)
        {
            atlasAssets = [];
            return Lacks("Atlas not set for SkeletonData asset: ", quiet);
        }
        if (skeletonJSON is null) return Lacks("Skeleton JSON file not set for SkeletonData asset: ", quiet);
        if (atlasAssets.Length == 0) return Forget();
        var atlases = new Atlas[atlasAssets.Length];
        for (var i = 0; i < atlases.Length; i++)
        {
            if (atlasAssets[i]?.GetAtlas() is not { } atlas) return Forget();
            atlases[i] = atlas;
        }
        return skeletonData ?? Read(skeletonJSON, new(atlases), quiet);
    }

    /// <summary>How animations of the skeleton fade into one another, shared by all that play them.</summary>
    public AnimationStateData? GetAnimationStateData()
    {
        if (stateData is null) GetSkeletonData(false);
        return stateData;
    }

    /// <summary>Forgets what was read.</summary>
    public void Clear()
    {
        Forget();
        failed = false;
    }

    private static SkeletonDataAsset FromFile(string name, string file)
    {
        var folder = Path.Combine(Folders.Content, Folder);
        if (file.StartsWith(folder, StringComparison.Ordinal)) name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
        return new(name)
        {
            atlasAssets = [AtlasAsset.FromFile(name, Path.ChangeExtension(file, ".atlas"))],
            skeletonJSON = new(Path.GetFileName(file), File.ReadAllBytes(file)),
            scale = PackagedScale,
            defaultMix = PackagedMix,
        };
    }

    private SkeletonData? Read(TextAsset file, AttachmentLoader loader, bool quiet)
    {
        try
        {
            var isBinary = file.Name.Contains(".skel", StringComparison.OrdinalIgnoreCase);
            var data = isBinary ? SkeletonReader.ReadBinary(file.Bytes, loader, scale) : SkeletonReader.ReadText(file.Text, loader, scale);
            data.name = name;
            (skeletonData, stateData) = (data, Mixes(data));
        }
        catch (Exception error)
        {
            // Every component that shows the skeleton asks again: neither the log nor the step may pay for that.
            failed = !quiet;
            if (!quiet) Log.Error($"Error reading skeleton JSON file for SkeletonData asset: {name}\n{error.Message}\n{error.StackTrace}");
        }
        return skeletonData;
    }

    /// <summary>The fades of all pairs. One with a name that the skeleton lacks is told and fades like any other.</summary>
    private AnimationStateData Mixes(SkeletonData data)
    {
        var mixes = new AnimationStateData(data) { defaultMix = defaultMix };
        for (var i = 0; i < fromAnimation.Length; i++)
        {
            var (from, to) = (fromAnimation[i], toAnimation[i]);
            if (from.Length == 0 || to.Length == 0) continue;
            if (data.FindAnimation(from) is { } first && data.FindAnimation(to) is { } second) mixes.SetMix(first, second, duration[i]);
            else Log.Error($"The skeleton \"{name}\" lacks an animation of the fade from \"{from}\" to \"{to}\"");
        }
        return mixes;
    }

    private SkeletonData? Lacks(string what, bool quiet)
    {
        if (!quiet) Log.Error(what + name);
        return Forget();
    }

    private SkeletonData? Forget()
    {
        (skeletonData, stateData) = (null, null);
        return null;
    }
}
