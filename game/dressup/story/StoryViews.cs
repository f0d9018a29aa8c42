using Story;
using Velvet.People;

namespace Dressup;

/// <summary>A talk with its pictures and words, ready to be played.</summary>
public sealed class DialogView(DialogData data, Bundle? bundle)
{
    public readonly Sprite? backgroundSprite = bundle.FindForStory<Sprite>(data.backgroundSprite);
    public readonly DialogItemView[] items = [.. data.items.Select(static item => new DialogItemView(item))];
}

public sealed class DialogItemView(DialogItemData data)
{
    public readonly DialogSide side = data.side;
    public readonly DialogType type = data.type;
    public readonly string name = StoryAssets.Text(data.characterName);

    /// <summary>Who it is, the mood, and what they wear beside their usual clothes.</summary>
    public readonly (string Name, string Mood, string[] Extras) character = Cast.Read(data.characterAvatar);

    /// <summary>Keys of the lines.</summary>
    public readonly string[] content = data.contentId;

    /// <summary>The answers in the language of the player.</summary>
    public readonly string[] options = [.. data.options.Select(StoryAssets.Text)];
}

public sealed class CutSceneView(CutSceneData data, Bundle? bundle)
{
    public readonly CutSceneItemView[] items = [.. data.items.Select(item => new CutSceneItemView(item, bundle))];
}

public sealed class CutSceneItemView(CutSceneItemData data, Bundle? bundle)
{
    public readonly CharacterName nameChar = data.nameChar;
    public readonly Sprite? backgroundSprite = bundle.FindForStory<Sprite>(data.backgroundSprite);

    /// <summary>Keys of the captions.</summary>
    public readonly string[] content = data.contentId;
}

public sealed class AnimateView(AnimateData data, Bundle? bundle)
{
    public readonly Sprite? background = bundle.FindForStory<Sprite>(data.backgroundName);
    public readonly AnimateItemView[] items = [.. data.items.Select(item => new AnimateItemView(item, bundle))];
}

public sealed class AnimateItemView(AnimateItemData data, Bundle? bundle)
{
    /// <summary>The caption and the answers in the language of the player.</summary>
    public readonly string content = StoryAssets.Text(data.contentId);
    public readonly string[] buttonContent = [.. data.buttonContentId.Select(StoryAssets.Text)];

    /// <summary>The template of the thing; none when nothing is called so.</summary>
    public readonly AnimatorItemHandler? item = bundle.FindForStory<SceneObject>(data.item)?.Get<AnimatorItemHandler>();
}
