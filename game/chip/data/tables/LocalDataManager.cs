using System.IO;
using tallowkit;

namespace Velvet.ChipCore;

/// <summary>The files of the tables. A saved one, which is encrypted, goes before the one that the game brings along.</summary>
public static class LocalDataManager
{
    public const string FILE_NAME_TABLE_SPEC_COIN = "SpecCoin.txt";
    public const string FILE_NAME_TABLE_SPEC_ITEM = "SpecItem.txt";
    public const string FILE_NAME_TABLE_OPTION = "Option.txt";
    public const string FILE_NAME_TABLE_LEVEL_DATA = "LevelData.txt";
    public const string FILE_NAME_TABLE_MAP_DATA = "MapData.txt";

    private const string CFolderDataDecrypt = "table_decrypt";

    /// <summary>The text of a table, empty without one. A saved file that cannot be decrypted stays where it is, and the packaged one is read.</summary>
    public static string GetFileContents(string fileName)
    {
        if (!Files.Exists(SavedPath(fileName))) return GetPackaged(fileName);
        var text = DataEncryption.DecryptString(Files.ReadText(SavedPath(fileName)));
        return string.IsNullOrEmpty(text) ? GetPackaged(fileName) : text;
    }

    /// <summary>Saves a table; an empty one, or one that cannot be encrypted, leaves the file as it is.</summary>
    public static void SaveFile(string fileName, string json)
    {
        if (fileName == "" || json == "") return;
        if (DataEncryption.EncryptString(json) is var text and not "") Files.WriteText(SavedPath(fileName), text);
    }

    public static bool HasSaved(string fileName) => Files.Exists(SavedPath(fileName));

    /// <summary>The name without its ending of four characters; empty when there is no more to it.</summary>
    public static string RemoveFileNameExtension(string name) => name.Length > 4 ? name[..^4] : "";

    /// <summary>The text of the table that the game brings along; empty without one.</summary>
    public static string GetPackaged(string fileName) => Utils.GetResourcesStringFile($"{CFolderDataDecrypt}/{RemoveFileNameExtension(fileName)}");
    private static string SavedPath(string fileName) => Path.Combine(Folders.PlayerData, fileName);
}
