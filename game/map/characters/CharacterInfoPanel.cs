/*
 * Builds and fills the popup card of one character. Register ties Build to the popup type when the
 * module loads, and Build hands the labels and holders of the window to the panel, which is itself
 * added to that window. When the show effect starts, the id in CharacterInfoBoxData is looked up
 * in the config, and Show fills in the texts, the portrait and the facts. The wording comes from
 * CharacterInfoConfig, while the user's CharacterInfoUserModel decides which facts appear.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>Whose card opens, and whether there is news on it.</summary>
public sealed record CharacterInfoBoxData(string cid, bool highLight = false);

/// <summary>The card of a character: who it is to the player, what it lives for, and the small secrets that came out so far.</summary>
public sealed class CharacterInfoPanel : PopupPanel
{
    public required Label fullName { get; init; }
    public required Label relation { get; init; }
    public required Label biography { get; init; }
    public required PersonPicture headIcon { get; init; }
    public required SceneObject Facts { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<CharacterInfoPanel>("Popup/CharacterInfoBox", PopupPanelType.CharacterInfoBox, Build);

    public void OnClose() => Close();

    protected override void OnEscape()
    {
        // Escape closes the card only while TutorialN is null or there is no manager; the close
        // button calls OnClose directly and skips this test.
        if (TutorialManager_N.Current?.TutorialN is null) OnClose();
    }

    protected override void OnShowEffectStart()
    {
        // With other data, or an id that the config lacks, nothing is filled in and the card opens
        // as Build made it.
        if (Info.data is CharacterInfoBoxData { cid: var id } && CharacterInfoConfig.Current.characterInfos.TryGetValue(id, out var character)) Show(character);
        base.OnShowEffectStart();
    }

    private void Show(CharacterInfoItem character)
    {
        fullName.Show(character.fullName);
        relation.Show(character.relationship);
        biography.Show(character.biography);
        if (MapCast.Of(character.characterId) is { } who) headIcon.Show(who, isKnown: true);
        // A character not met yet, or a missing user, gives an empty list, so no fact is shown but
        // the line about more can still appear.
        var known = UserModel.Current?.GetDataModel<CharacterInfoUserModel>()?.GetCharacterById(character.characterId)?.unlockedFunFacts ?? [];
        foreach (var id in known)
        {
            if (CharacterInfoConfig.Current.funfacts.TryGetValue(id, out var fact)) Facts.Add(NewFact(fact.text));
            else JxDebug.LogError("Can't get fun fact config:" + id);
        }
        // Compares counts, not ids: with 5 facts in the config for this character and 3 known the
        // line is added, with 5 known it is not.
        if (known.Count < CharacterInfoConfig.Current.funfacts.Values.Count(fact => fact.characterId == character.characterId))
            Facts.Add(new Caption("More", TextLook.Small, new RectTransform { Size = new(760, 50) }) { Key = "people.facts.more" });
    }

    private static Panel NewFact([NamesText] string key) => new("Fact", "kit/choice", new RectTransform { Size = new(800, 118) })
    {
        new Caption("Text", TextLook.Words with { Size = 34 }, new RectTransform().Fill(30, 10, 30, 10)) { Key = key },
    };

    private static SceneObject Build()
    {
        // Made ahead of the panel because it is needed twice: its label goes to the panel, the
        // caption itself into the layout below.
        var relation = new Caption("To you", TextLook.Words with { Color = Palette.Berry }, At(150, 70, 500, 150));
        var biography = new Caption("Life", TextLook.Words with { Size = 34 }, At(150, -88, 500, 170));
        var head = new PersonPicture("Portrait", At(-268, 0, 280, 330));
        var facts = new SceneObject("Facts", new RectTransform()) { new Column { Spacing = 14 }, new FitContent { Width = false } };
        var window = new PopupWindow("CharacterInfoBox", width: 940);
        var box = new CharacterInfoPanel
        {
            fullName = window.Ribbon.Label,
            relation = relation.Label,
            biography = biography.Label,
            headIcon = head,
            Facts = facts,
        };
        window.CloseButton.Clicked.Add(box.OnClose);
        window.Add(box);
        window.Add(new SceneObject("Who", new RectTransform { Size = new(840, 350) })
        {
            new Panel("Frame", "kit/row", At(-268, 0, 300, 350)) { },
            head,
            relation,
            biography,
        });
        window.Add(new Caption("Heading", TextLook.Heading, new RectTransform { Size = new(800, 60) }) { Key = "people.facts" });
        window.Add(facts);
        return window;
    }
}
