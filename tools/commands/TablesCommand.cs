/*
 * Finds out by trial what kind of file it was given, then prints it as indented JSON or encrypts
 * it. Run tries a pack first, then ReadText, which tries the save keys, plain text and the table
 * cipher in this order. Whatever comes out is parsed before it is written, so broken text ends in
 * a message and not in output.
 */
using System.IO;
using System.Text;
using tallowkit;

namespace Velvet.Tools.Commands;

/// <summary>Shows a table or save as the game reads it: deciphered and without comments. Or makes the text that is stored of a table.</summary>
public sealed class TablesCommand : ICommand
{
    /// <summary>
    /// Names of settings, not the keys themselves; a name without a setting is skipped.
    /// </summary>
    private static readonly string[] SaveKeys = ["userFileKey", "deviceCacheKey"];

    public string Name => "tables";

    public string Help => "FILE [--encrypt]: prints a pack of tables, a table or a save, plain or encrypted; or encrypts it";

    public int Run(string[] args)
    {
        // Anything but a path, alone or followed by --encrypt, is refused with an empty message,
        // so that the usage speaks for itself.
        if (args is not [var path, .. var options] || options is not ([] or ["--encrypt"])) throw new Misuse();
        if (!File.Exists(path)) return ICommand.Fail($"There is no file {path}.");
        if (ReadPack(path) is { } pack)
        {
            Console.WriteLine(Print(pack));
            return 0;
        }
        if (ReadText(File.ReadAllBytes(path)) is not { } text) return ICommand.Fail($"{path} is no table, or it was made with another key.");
        try
        {
            var table = JxJSON.Deserialize(text);
            // Encrypts the parsed table written out anew, not the text of the file, so its layout
            // is not kept.
            Console.WriteLine(options.Length > 0 ? DataEncryption.EncryptString(JxJSON.Serialize(table)) : Print(table));
            return 0;
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            return ICommand.Fail($"{path}: {error.Message}");
        }
    }

    /// <summary>All tables of a pack by their names; none of any other file.</summary>
    private static JxJSONObject? ReadPack(string path)
    {
        try
        {
            var (pack, tables) = (new ConfigPack(path), JxJSONObject.CreateDict());
            foreach (var name in pack.Tables) tables[name] = pack.Read(name);
            // A file that opens as a pack but yields no readable table counts as none, and Run
            // goes on to read it as text.
            return pack.Tables.Any(name => tables[name] is not null) ? tables : null;
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    private static string? ReadText(byte[] content)
    {
        // Saves come first: an encrypted one can begin with any sign, also with that of a plain text.
        foreach (var name in SaveKeys)
        {
            if (Settings.Get(name) is { } key && JxXXTea.DecryptToString(content, key) is { Length: > 0 } save) return save;
        }
        // GetString keeps a byte order mark, which would hide the first sign from the test below.
        var text = Encoding.UTF8.GetString(content).Trim('\uFEFF', ' ', '\t', '\r', '\n');
        // An object, a list or a comment can open a plain table; any other beginning is taken for
        // encrypted text.
        if (text.Length > 0 && "{[#/".Contains(text[0])) return text;
        // An empty result counts as a failure, which Run reports as a wrong key.
        return DataEncryption.DecryptString(text) is { Length: > 0 } table ? table : null;
    }

    private static string Print(JxJSONObject? table)
    {
        var output = new StringBuilder();
        Write(output, table, "");
        return output.ToString();
    }

    /// <summary>Lists of plain values stay on one line, so that a board's rows can be read.</summary>
    private static void Write(StringBuilder output, JxJSONObject? value, string indent)
    {
        var inner = indent + "  ";
        // An empty object does not get in here and is written on one line by the last branch.
        if (value?.dict is { Count: > 0 } members)
        {
            output.Append('{');
            // Written before each member, so the comma stands between two members and never after
            // the last.
            var separator = "\n";
            foreach (var (key, member) in members)
            {
                output.Append(separator).Append(inner).Append(JxJSON.Serialize(key)).Append(": ");
                Write(output, member, inner);
                separator = ",\n";
            }
            output.Append('\n').Append(indent).Append('}');
        }
        else if (value?.list is { } entries && entries.Any(entry => entry?.count > 0))
        {
            // A list is broken up only if some entry has entries of its own: [[1,2],[3,4]] gets
            // one line for each row, while [1,2] stays whole.
            output.Append('[');
            var separator = "\n";
            foreach (var entry in entries)
            {
                output.Append(separator).Append(inner);
                Write(output, entry, inner);
                separator = ",\n";
            }
            output.Append('\n').Append(indent).Append(']');
        }
        else
        {
            output.Append(JxJSON.Serialize(value));
        }
    }
}
