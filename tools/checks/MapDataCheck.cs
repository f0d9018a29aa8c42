/*
 * Loads the tables of the map and then runs the game's own checks across them. All of it happens
 * inside one Watched.Run, so complaints in the log become faults of content/tables/config0.
 */
using Velvet.Developer;
using Velvet.HomeMap;

namespace Velvet.Tools.Checks;

/// <summary>Rooms, things, looks and tasks of the map know each other, and have their pictures and talks.</summary>
public sealed class MapDataCheck : ICheck
{
    private static readonly Action[] Tables =
    [
        static () => AreaConfig.Current.Init(),
        static () => MapObjectConfig.Current.Init(),
        static () => TaskConfig.Current.Init(),
        static () => SkinConfig.Current.Init(),
        static () => CloseupConfig.Current.Init(),
        static () => CharacterInfoConfig.Current.Init(),
    ];

    public IEnumerable<Fault> Run()
    {
        World.Begin();
        Folders.Content = Repository.Built;
        return Watched.Run("content/tables/config0", static () =>
        {
            // The checks come after all the tables are read. An exception in any step ends the
            // work with one fault, and the later steps do not run.
            foreach (var read in Tables) read();
            CheckGameConfig.CheckAreaId();
            ConfigUnitTesting.Test();
            TaskConfig.Current.CheckCharacterConfig();
            CharacterInfoConfig.Current.CheckTaskUnlock();
        });
    }
}
