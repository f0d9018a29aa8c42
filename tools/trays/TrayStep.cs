/*
 * Reads all trays and writes three tables from them: the levels, their boards and the options.
 * Every tray is read before the first table is written, so one that cannot be read stops Write
 * before it has put out anything. Build only hands Write to the context, together with the paths
 * it names.
 */
using System.IO;
using Velvet.ChipCore;
using Velvet.Tools.Build;

namespace Velvet.Tools.Trays;

/// <summary>Makes the tables of the chip board from content/trays, a file for each level, named after its number.</summary>
public sealed class TrayStep : IBuildStep
{
    private const string Target = "data/table_decrypt";

    public static LevelFolder Written { get; } = new("content/trays");

    public void Build(BuildContext context) => context.Make("trays", ["content/trays", "tools/trays", "game/chip/data"], Write);

    private static void Write(Product product)
    {
        var trays = Written.Numbers().Select(static number => TrayReader.Read(Written.FileOf(number))).ToArray();
        WriteTable(LocalDataManager.FILE_NAME_TABLE_LEVEL_DATA, trays.Select(static tray => tray.ToLevelRow()).ToArray());
        WriteTable(LocalDataManager.FILE_NAME_TABLE_MAP_DATA, trays.SelectMany(static tray => tray.ToBoardRows()).ToArray());
        // The last tray is taken for the highest level, so Numbers has to give at least one, in
        // ascending order.
        WriteTable(LocalDataManager.FILE_NAME_TABLE_OPTION, new PacketDataOption[] { new() { option_id = "MAX_LEVEL", option_value = $"{trays[^1].Number}" } });

        void WriteTable(string name, object rows) =>
            File.WriteAllText(product.Output($"{Target}/{Path.ChangeExtension(name, "json")}"), PlainJson.Write(rows, JsonForm.Table));
    }
}
