/*
 * Checks that TemplateCheck finds missing pictures and animations in templates and scenes. The
 * test registers one whole and several broken examples, runs the check over everything registered
 * and compares the places of the faults.
 */
using Velvet.Skeletons;
using Velvet.Tools.Checks;

namespace Velvet.Tests;

public sealed class TemplateCheckTests
{
    [Fact]
    public void WhatATemplateNamesAndContentLacksIsAFault()
    {
        Templates.Register("check/whole", () => new SceneObject("Whole") { new Namer() });
        // The missing picture sits on a child, so the check has to go down into nested objects.
        Templates.Register("check/torn", () => new SceneObject("Torn") { new SceneObject("Inside") { new Namer { Picture = "no/such-picture" } } });
        Templates.Register(
            "check/lame",
            () => new SceneObject("Lame")
            {
                new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Level/Elements/SkelBrick"), AnimationName = "fly" },
            });
        Scenes.Register("check scene", () => _ = new SceneObject("Hole") { new SpriteRenderer { Sprite = Resources.Load<Sprite>("no/such-view") } });

        // The registries are shared with other tests, hence the filter by name. Distinct allows
        // for several faults in one place.
        var faults = new TemplateCheck().Run().Where(static fault => fault.File.Contains("check")).Select(static fault => fault.File).Distinct();

        Assert.Equal(["template check/torn", "template check/lame", "scene check scene"], faults);
    }

    private sealed class Namer : Component
    {
        /// <summary>
        /// The attribute marks the text as the name of a Sprite, which lets the check look it up.
        /// </summary>
        [Names<Sprite>] public string Picture = "";
    }
}
