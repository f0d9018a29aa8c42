/*
 * Changes a few numbers in the player's files in a child process, and checks after each kill that
 * the files hold the state before the last step or the one after it, and no mixture. Play works
 * out the next Stock, says both states, puts the new one into the live models and calls the step's
 * writer. FindFault loads the folder and looks for the loaded state among the two in the last
 * line. Now is the bridge between Stock and the models, for reading and for writing.
 */
using System.IO;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Tools.Torture;

/// <summary>The player's files: what one save changes in several of them is there in all or in none.</summary>
internal sealed class SaveTorment() : Torment("saves", 140)
{
    /// <summary>In their order, with what each changes and who writes it.</summary>
    private static readonly (string Step, Func<Stock, Stock> Change, Func<bool> Save)[] Saves =
    [
        ("buys a star", static stock => stock with { Gems = stock.Gems + 1, Stars = stock.Stars + 1 }, PlayerFiles.Save),
        ("earns", static stock => stock with { Coins = stock.Coins + 1 }, static () => Model.Instance.Save()),
        ("finds a spoon", static stock => stock with { Spoons = stock.Spoons + 1 }, static () => UserFile.Write(UserModel.Current!)),
        ("buys another star", static stock => stock with { Gems = stock.Gems + 1, Stars = stock.Stars + 1 }, PlayerFiles.Save),
        ("notes", static stock => stock with { Notes = stock.Notes + 1 }, static () => FileUtil.SafeBinaryFormatterWrite(NotePath, new List<int> { notes })),
    ];

    /// <summary>A number in a file of its own beside the records, as the game's measuring has one.</summary>
    private static int notes;

    /// <summary>
    /// Kills after which a pending.json lay in the data folder.
    /// </summary>
    private int between;

    /// <summary>
    /// Five, so the 140 kills aim at each step 28 times.
    /// </summary>
    protected override int Steps => Saves.Length;
    protected override int LongestStep => 30;
    protected override string Sums => $"{Now}; {between} kills came between the two records.";

    private static string NotePath => Folders.PlayerData + "/queue.bin";

    private static Stock Now
    {
        get => new(PlayerData.current!.cointCount, PlayerData.current.gemCount, UserModel.Current!.StarInfo.Star, UserModel.Current.GetProp(PropsType.Spoon, correct: true), notes);
        set
        {
            (PlayerData.current!.cointCount, PlayerData.current.gemCount, UserModel.Current!.StarInfo.Base, notes) = (value.Coins, value.Gems, value.Stars, value.Notes);
            UserModel.Current.SetPropBase(SysteItemType.Prop, PropsType.Spoon, value.Spoons);
        }
    }

    protected override void Play(string folder, Action<string> say)
    {
        Load(folder);
        while (true)
            foreach (var (step, change, save) in Saves)
            {
                var next = change(Now);
                say($"{step}: {Now}: {next}");
                // Must come before save(), because the writers take their values from the live
                // models and from notes.
                Now = next;
                if (!save()) throw new IOException($"{folder} cannot be written");
            }
    }

    protected override string? FindFault(string folder, string[] said)
    {
        // Looked for before Load, since starting the game on this folder may settle the file.
        if (File.Exists(Path.Combine(folder, "data/pending.json"))) between++;
        Load(folder);
        // The line splits into step, old state and new state. Either state will do, as the kill
        // may fall before or after the write; a mixture equals neither.
        return !SavedFiles.HasLost && said[^1].Split(": ").Contains($"{Now}") ? null : $"{Now}";
    }

    private static void Load(string folder)
    {
        World.Begin();
        DoomedGame.Load(folder);
        GameManager_N.Instance!.InitUser();
        // NotePath depends on the folder that DoomedGame.Load sets, so this comes after it. An
        // empty list counts as 0 notes.
        notes = FileUtil.SafeBinartFormatterReadList<int>(NotePath).SingleOrDefault();
    }

    private readonly record struct Stock(int Coins, int Gems, int Stars, int Spoons, int Notes)
    {
        /// <summary>
        /// This text is what gets compared, so each field must appear in it, and it must not
        /// contain the ": " at which FindFault splits.
        /// </summary>
        public override string ToString() => $"{Coins} coins, {Gems} gems, {Stars} stars, {Spoons} spoons, {Notes} notes";
    }
}
