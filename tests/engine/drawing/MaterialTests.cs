/*
 * Checks that a new material starts white and can be tinted, and that what is derived from a
 * material, for a mask or with values of its own, follows later changes to it.
 */
namespace Velvet.Tests;

public sealed class MaterialTests : WorldTest
{
    [Fact]
    public void AnUntouchedMaterialIsWhiteAndFadesFromThere()
    {
        var material = new Material("new");
        Assert.True(material.Has("_Color"));
        Assert.False(material.Has("_Progress"));
        Tween.Tint(material, new(1, 1, 1, 0), 1).Ease(Ease.Linear);
        // Thirty steps are half a second, so the linear fade is halfway.
        Steps(30);
        Assert.Equal(0.5f, material.Get("_Color").W, 0.01f);
        Assert.Equal(1, material.Get("_Color").X);
    }

    [Fact]
    public void WhatIsHeldInAMaskAndWhatHasValuesOfItsOwnFollowTheirMaterial()
    {
        var (material, values) = (new Material("picture"), new MaterialValues());
        values.Set("_Color", new Color(1, 0, 0));
        var cover = new Cover();
        // Both are asked for once before the change, so a follower kept from these calls would
        // show the old texture and blend below.
        material.Within(cover);
        values.Over(material);

        material.SecondTexture = Texture.White;
        material.Blend = Blend.Additive;
        foreach (var follower in new[] { material.Within(cover), values.Over(material) })
            Assert.Equal((Texture.White, Blend.Additive), (follower.SecondTexture, follower.Blend));
    }
}
