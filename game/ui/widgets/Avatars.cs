/*
 * Registers a template for each portrait when the module loads. Its name ends in the picture's
 * index, so reordering the list changes which portrait a number stands for.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Ui;

/// <summary>The portraits that players can have. The first stands for those without one.</summary>
internal static class Avatars
{
    [Names<Sprite>("icons/")]
    private static readonly string[] Pictures =
        ["people", "cat", "dog", "fox", "rabbit", "unicorn", "crown", "star-eyes", "sun", "moon", "palm", "camera", "rocket", "trophy", "shining-star", "sparkling-heart"];

    [ModuleInitializer]
    internal static void Register()
    {
        for (var i = 0; i < Pictures.Length; i++)
        {
            // The template looks up its sprite only when it is built, so it captures this name and
            // not the running index.
            var picture = Pictures[i];
            Templates.Register(
                $"IconPrefabs/Avata{i}", () => new("Portrait", new RectTransform()) { new Image { Sprite = Resources.Picture("icons/" + picture) } });
        }
    }
}
