/*
 * Checks how far a ScrollHelper lets a map be scrolled and whether a pull stops an automatic tour.
 * NewView builds a view of 200 by 200 on a canvas with an empty holder as content. Each test then
 * gives the helper a map and after that the elastic part, from which the limits follow.
 */
using Velvet.Actions;
using Velvet.Extras;

namespace Velvet.Tests.Ui;

public sealed class ScrollHelperTests : GameTest
{
    /// <summary>
    /// In the first case the travel is 300 - 200 = 100, and 100 of the map lie on either side,
    /// which adds one whole unit below 0 and above 1.
    /// </summary>
    [Theory]
    [InlineData(100, 300, -1, 2)]
    [InlineData(0, 500, 0, 1)]
    [InlineData(100, 200, 0, 1)]
    [InlineData(100, 0.5f, 0, 1)]
    public void WhatLiesAroundTheElasticPartCanBeReached(float x, float width, float least, float most)
    {
        var (view, helper) = NewView();
        helper.SetContent(new("Map", RectTransform.At(0, 0, 500, 200)), destroyOld: false);
        helper.elasticRect = new(x, 0, width, 200);
        Assert.Equal((least, most), (helper.minHPos, helper.maxHPos));
        Assert.Equal(width < 1 ? 0 : width, view.Content!.Width);

        Steps(1);
        // A position past the limit must come back to it within three steps.
        view.Position = new(5, 0);
        Steps(3);
        if (width > 200) Assert.Equal(most, view.Position.X, 3);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void APullEndsATourThatMayBeInterrupted(bool interruptable, bool arrives)
    {
        var (view, helper) = NewView();
        helper.SetContent(new("Map", RectTransform.At(0, 0, 900, 200)), destroyOld: false);
        helper.elasticRect = new(0, 0, 900, 200);
        helper.AutoScrollAction(interruptable, new JxMoveTo(0.2f, new(40, 0, 0)), new JxMoveTo(0.2f, new(-60, 0, 0)));
        Steps(5);
        // The pull falls into the first of two moves, each 0.2 seconds long.
        view.OnDragBegin(new());
        Steps(40);
        // Only the second move ends at -60, so reaching it means that the tour ran through.
        Assert.Equal(arrives, view.Content!.LocalPosition.X == -60);
    }

    private static (ScrollView, ScrollHelper) NewView()
    {
        var holder = RectTransform.At(0, 0, 0, 0);
        var view = new ScrollView { Content = holder, Across = true, Down = false, HasEnds = false };
        _ = new SceneObject("Screen", new RectTransform())
        {
            new Canvas(),
            new SceneObject("View", RectTransform.At(0, 0, 200, 200)) { view, new SceneObject("Holder", holder) },
        };
        return (view, new(view, holder));
    }
}
