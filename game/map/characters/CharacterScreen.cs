/*
 * Shows a grid with an icon for each character in the config, and below it the three things that
 * carry a name from the player. Fill rebuilds both groups from the current user, once when the
 * panel shows and again whenever OBJECT_NAME_CHANGED is raised. The panel listens to that event
 * from the start of the show effect to the end of the hide effect, and then writes the user to
 * file.
 */
using System.Runtime.CompilerServices;

namespace Velvet.HomeMap;

/// <summary>Everybody on the hill whom the player may get to know, and everything that the player has named.</summary>
public sealed class CharacterScreen : PopupPanel
{
    private const int Columns = 4;

    public required SceneObject Heads { get; init; }
    public required SceneObject Names { get; init; }

    private static UserModel? User => UserModel.Current;

    /// <summary>
    /// Comparing with true turns a missing user or model into false.
    /// </summary>
    public static bool HasNews => User?.GetDataModel<CharacterInfoUserModel>()?.unlockedCharacters.Values.Any(static one => one.NewInfoToCheck) == true;

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<CharacterScreen>("Popup/CharacterScreen", PopupPanelType.CharacterScreen, Build);

    public void OnClose() => Close();

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        EventManager.RegisterEvent(UserModel.OBJECT_NAME_CHANGED, Fill);
        Fill();
        base.OnShowEffectStart();
    }

    protected override void OnHideEffectDone()
    {
        // Pairs with the registration at the start of showing; without it Fill would go on running
        // for a closed panel.
        EventManager.UnregisterEvent(UserModel.OBJECT_NAME_CHANGED, Fill);
        // Opening a card clears its news mark only in the model, so the user is written here.
        if (User is { } user) UserFile.Write(user);
        base.OnHideEffectDone();
    }

    private void Fill()
    {
        if (User is not { } user) return;
        // Fill can run more than once while the panel is open, so the old icons and names go
        // first.
        foreach (var holder in new[] { Heads, Names })
            foreach (var child in holder.Transform.Children) World.Destroy(child.Owner);
        var known = user.GetDataModel<CharacterInfoUserModel>();
        foreach (var (i, id) in CharacterInfoConfig.Current.characterInfos.Keys.Index())
        {
            // The 1.5 is half of the three gaps between four columns and has to change with
            // Columns. For i = 5 the column is 1 and the row 1, which gives x = -103 and y = 134 -
            // 264 = -130.
            var icon = new CharacterInfoHeadIcon(id, RectTransform.At((i % Columns - 1.5f) * 206, 134 - i / Columns * 264, 194, 250));
            Heads.Add(icon);
            var character = known?.GetCharacterById(id);
            icon.Display(id, character?.NewInfoToCheck == true, hide: character is null);
        }
        NameItem[] names =
        [
            new("P0", "icons/smile", RectTransform.At(-274, 0, 262, 100)),
            new("C4", "icons/cat", RectTransform.At(0, 0, 262, 100)),
            new("C9", "icons/compass", RectTransform.At(274, 0, 262, 100)),
        ];
        foreach (var name in names)
        {
            Names.Add(name);
            name.Refresh(user);
        }
    }

    private static SceneObject Build()
    {
        var (heads, names) = (new SceneObject("Heads", new RectTransform { Size = new(840, 530) }), new SceneObject("Names", new RectTransform { Size = new(840, 110) }));
        var window = new PopupWindow("CharacterScreen", width: 940) { TitleKey = "people.title" };
        var box = new CharacterScreen { Heads = heads, Names = names };
        window.CloseButton.Clicked.Add(box.OnClose);
        window.Add(box);
        window.Add(heads);
        window.Add(names);
        return window;
    }
}
