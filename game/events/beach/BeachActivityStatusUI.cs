/*
 * Shows how far the party has come, one card for each stage. Build creates the cards once and puts
 * the same objects both into the row that is seen and into Stages. Each time the panel starts to
 * show, OnShowEffectStart works out from the progress which stages are won and passes that to the
 * cards with the look each stage awards.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The three stages: a castle and its look for each that is won, a chest and a shadow for the others.</summary>
public sealed class BeachActivityStatusUI : BeachPanel<BeachActivityStatusUI>
{
    private static readonly Color Shadow = Color.Hex("3A255A99");

    public required List<StageCard> Stages { get; init; }

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<BeachActivityStatusUI>(
            "Assets/Art/AbResources/Activity/BeachPartyEvent/BeachParty_StatusBox", PopupPanelType.BeachActivityStatusUI, Build);

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (Party is not { Progress: var progress })
        {
            ClosePanel();
            return;
        }
        foreach (var (i, stage) in Stages.Index())
        {
            // With period 1, stage 0 is won while 1 and 2 are not. A stored period is read back no
            // higher than PERIOD_AMOUNT - 1, so the last stage needs isCompleted to count as won.
            stage.Show(LookOf(i), isWon: progress.isCompleted || progress.period > i);
        }
    }

    /// <summary>
    /// Takes the last Skin among the stage's awards; a stage without one gives null, and its card
    /// gets no sprite.
    /// </summary>
    private static Sprite? LookOf(int stage) =>
        BeachActivityConfig.Current.GetAwards(stage).FindLast(static award => award.type is SysteItemType.Skin) is { } look
            ? AssetUtility.CreateSystemItem(look.type, look.subType)
            : null;

    private static SceneObject Build()
    {
        var stages = new List<StageCard>();
        var row = new SceneObject("Stages", At(0, 0, 830, 620));
        for (var i = 0; i < BeachActivityController.PERIOD_AMOUNT; i++)
        {
            // The columns stand at -278, 0 and 278, which leaves 16 between cards 262 wide. The 1
            // taken from i centres three columns; another number of stages would need another
            // offset.
            stages.Add(new(i, At((i - 1) * 278, 0, 262, 610)));
            row.Add(stages[i]);
        }
        var box = new BeachActivityStatusUI { Stages = stages };
        return new PopupWindow("BeachParty_StatusBox", width: 930)
        {
            TitleKey = "beach.title",
            CloseButton = { Clicked = { box.ClosePanel } },
            Inside = { box, row, new Caption("Words", TextLook.Words with { Size = 42 }, At(0, 0, 800, 110)) { Key = "beach.status" } },
        };
    }

    /// <summary>One of the three columns.</summary>
    public sealed class StageCard : Part
    {
        private readonly Panel won = new("Won", "kit/tile-yellow", new RectTransform().Fill());
        private readonly Icon box, castle;
        private readonly Image skin = new() { KeepsAspect = true, TakesTouches = false };
        private readonly Tick tick = new("Tick", Pinned(Alignment.LowerCenter, 0, -24, 84, 84));
        private readonly Badge number;

        public StageCard(int index, RectTransform place) : base($"Stage {index + 1}", place)
        {
            box = new("Chest", $"beach/chest-{index + 1}-closed", At(0, 138, 206, 190));
            castle = new("Castle", $"map-beachparty/sandcastle-{index + 1}", At(0, 152, 216, 306));
            number = new("Number", Tint.Purple, Pinned(Alignment.LowerCenter, 0, -24, 84, 84), $"{index + 1}");
            // The tile "Open" is never switched off, so won has to be added after it to cover it.
            foreach (var part in new Part[] { new Panel("Open", "kit/tile-lilac", new RectTransform().Fill()), won, box, castle }) Add(part);
            Add(new SceneObject("Look", At(0, -110, 196, 220)) { skin });
            Add(tick);
            Add(number);
        }

        /// <summary>
        /// Switches between two sets: chest and number while the stage is open; yellow tile, castle
        /// and tick once it is won. Tick and number are pinned to the same spot, so just one of
        /// them may be active. The look stays in both cases, tinted with Shadow until the stage is
        /// won.
        /// </summary>
        public void Show(Sprite? look, bool isWon)
        {
            (won.Item.Active, castle.Item.Active, tick.Item.Active) = (isWon, isWon, isWon);
            (box.Item.Active, number.Item.Active) = (!isWon, !isWon);
            skin.Sprite = look;
            skin.Color = isWon ? Color.White : Shadow;
        }
    }
}
