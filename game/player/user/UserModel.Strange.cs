namespace Velvet.Players;

/// <summary>What the player's file holds beyond what this game can read: damaged parts cost only themselves, and those of a newer game stay in it.</summary>
public sealed partial class UserModel
{
    private readonly Dictionary<string, JxJSONObject> unknown = [];

    /// <summary>How many parts of the file could not be read.</summary>
    internal int DamagedParts { get; private set; }

    private void ReadPart(UserDataDeserializeType type, Action read)
    {
        try
        {
            read();
        }
        // Many classes read their part of the record, and each stumbles in its own way over what it cannot hold.
        catch (Exception error) when (type == UserDataDeserializeType.Local)
        {
            DamagedParts++;
            Log.Warning($"A part of the player's record is damaged: {error.Message}");
        }
    }

    private void KeepUnknown(JxJSONObject json)
    {
        unknown.Clear();
        foreach (var (key, value) in json.Members())
        {
            var isKnown = Parts.Any(part => part.Keys.Contains(key) || part.Values.Any(known => known.Key == key)) || dataModels.Exists(model => model.GetMainKey() == key);
            if (!isKnown) unknown[key] = value;
        }
    }

    private void WriteUnknown(JxJSONObject json)
    {
        foreach (var (key, value) in unknown)
            if (!json.TryGet(key, out _)) json[key] = value;
    }
}
