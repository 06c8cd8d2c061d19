/*
 * Plays the game through Player and checks that a scene can be collected once it is left. Each
 * test brings the player to the hotel, takes a weak reference to a scene, moves on and then forces
 * a collection. The steps are small JSON texts that run in order, and the waits between them give
 * the game time to load and let go. Scenes are looked up in separate methods, so that no local
 * variable of the test keeps them alive.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Frame.Panels;
using BrassKey.Game.Hotel.View.Screen;
using BrassKey.Workbench.Play;

namespace BrassKey.Workbench.Tests;

public sealed class LeftCaseTests
{
    /// <summary>A case holds some 50 MB of pictures.</summary>
    [Fact]
    public void A_case_that_was_left_is_held_by_nobody()
    {
        using var data = new TemporaryFolder();
        // Declared after the folder and so disposed before it, while the folder still exists.
        using var player = new Player(data.Path);
        Run(player, """{"saves": {"TutorialData": {"decodeLevel_1": true, "hotel_enter": true, "decode_Open": true}}}""");
        Run(player, """{"until": "hotelBtn", "within": 12}""");
        // Behind the first one the list of cases loads, and what remembers the last load forgets the case.
        PlayAndLeave(player);
        // Only this second scene is checked; the reference from the first round is dropped.
        var scene = PlayAndLeave(player);
        AssertGone(scene);
    }

    /// <summary>The whole house is larger than any case.</summary>
    [Fact]
    public void The_hotel_is_held_by_nobody_while_a_case_is_played()
    {
        using var data = new TemporaryFolder();
        using var player = new Player(data.Path);
        Run(player, """{"saves": {"TutorialData": {"decodeLevel_1": true, "hotel_enter": true, "decode_Open": true}}}""");
        Run(player, """{"until": "hotelBtn", "within": 12}""");
        Run(player, """{"wait": 5}""");
        // The reference has to be taken before the case starts, while the hotel can still be found
        // below the root.
        var hotel = FindHotel(player);
        Run(player, """{"case": "025"}""");
        Run(player, """{"wait": 5}""");
        AssertGone(hotel);
    }

    /// <summary>
    /// The first collection may leave objects that wait for their finalizers. Once those have run,
    /// the second one takes what they still held.
    /// </summary>
    private static void AssertGone(WeakReference left)
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(left.IsAlive);
    }

    /// <summary>
    /// Inlined into the test, the panel could stay in a stack slot or register of the caller and
    /// count as in use.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference FindHotel(Player player)
    {
        var hotel = new WeakReference(player.Host.Stage.Root.GetBelow<HotelPanel>());
        // A weak reference to nothing also reports that it isn't alive, so without this check a
        // failed search would pass the test.
        Assert.NotNull(hotel.Target);
        return hotel;
    }

    /// <summary>
    /// Kept apart from its caller for the same reason as FindHotel. The scene is looked up after
    /// the tap and before the exit, as it can be found only while it is on the stage.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference PlayAndLeave(Player player)
    {
        Run(player, """{"case": "025"}""");
        Run(player, """{"wait": 5}""");
        Run(player, """{"tap": [540, 960]}""");
        var scene = new WeakReference(player.Host.Stage.Root.GetBelow<DecodeCtrl>());
        Assert.NotNull(scene.Target);
        UIPanelManager._Instance.DecodeExit(showLevel: true);
        Run(player, """{"wait": 2}""");
        return scene;
    }

    private static void Run(Player player, string step)
    {
        // The element is valid only until the document is disposed at the end of this method, so
        // the step must be finished with it when player.Run returns.
        using var json = JsonDocument.Parse(step);
        player.Run(json.RootElement);
    }
}
