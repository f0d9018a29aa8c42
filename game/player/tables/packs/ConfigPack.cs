using System.IO;

namespace Velvet.Players;

/// <summary>
/// Compressed tables, one after another: a byte with the length of the name, the name, four bytes with the length of the data, the data.
/// </summary>
public sealed class ConfigPack : IConfigPack
{
    private readonly string path;
    private readonly Dictionary<string, (long Start, int Length)> places = [];

    /// <summary>Finds the places of the tables; fails with an <see cref="InvalidDataException"/> when the file cannot hold what it promises.</summary>
    public ConfigPack(string path)
    {
        this.path = path;
        using var reader = new BinaryReader(File.OpenRead(path));
        var file = reader.BaseStream;
        while (file.Position < file.Length && reader.ReadByte() is > 0 and var nameLength)
        {
            if (file.Length - file.Position < nameLength + sizeof(int)) throw Damaged(path);
            var name = FileUtil.ByteArrToString(reader.ReadBytes(nameLength));
            var length = reader.ReadInt32();
            if (length < 0 || length > file.Length - file.Position) throw Damaged(path);
            places[name] = (file.Position, length);
            file.Position += length;
        }
    }

    public IEnumerable<string> Tables => places.Keys;

    public bool Has(string table) => places.ContainsKey(table);

    public JxJSONObject? Read(string table)
    {
        var (start, length) = places[table];
        try
        {
            using var file = File.OpenRead(path);
            file.Position = start;
            var data = new byte[length];
            file.ReadExactly(data);
            return JxJSON.Deserialize(FileUtil.ByteArrToString(Lzf.Decompress(data)), omitError: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            JxDebug.LogError($"Table {table} of {path} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Writes tables, given as JSON, in this form.</summary>
    public static void Write(string path, IEnumerable<KeyValuePair<string, string>> tables)
    {
        using var writer = new BinaryWriter(File.Create(path));
        foreach (var (name, json) in tables)
        {
            var (nameBytes, data) = (FileUtil.StringToByteArr(name), Lzf.Compress(FileUtil.StringToByteArr(json)));
            writer.Write(checked((byte)nameBytes.Length));
            writer.Write(nameBytes);
            writer.Write(data.Length);
            writer.Write(data);
        }
    }

    private static InvalidDataException Damaged(string path) => new($"{path} is damaged");
}
