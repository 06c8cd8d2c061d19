/*
 * Checks two collections that follow an observable source: ObservableCollectionMapper, which
 * mirrors each element through a function, and ObservableFilteredCollection, which shows the
 * elements that meet a condition and passes its own changes on to the source. Listen writes what a
 * collection reports into a list of strings, and Events returns that list and empties it, so each
 * check sees just what happened since the last one. Lamp supplies elements whose property changes,
 * and Batches a source that reports several elements in one change.
 */
using System.Collections.ObjectModel;
using System.Collections.Specialized;
using System.ComponentModel;
using BrassKey.Tools.Collections.Observable;

namespace BrassKey.Tools.Tests.Collections.Observable;

public class ObservableTests
{
    private readonly List<string> events = [];

    [Fact]
    public void A_mirror_follows_every_change()
    {
        var source = new ObservableCollection<int> { 1, 2, 3 };
        var left = new List<string>();
        var mirror = new ObservableCollectionMapper<int, string>(source, x => $"T{x}", left.Add);
        Listen(mirror);

        source.Insert(1, 9);
        Assert.Equal(["Add T9 at 1"], Events());
        source.RemoveAt(0);
        source[0] = 7;
        Assert.Equal(["T7", "T2", "T3"], mirror);
        // The replaced element is handed over like a removed one: T1 left by removal, T9 when 7
        // took its place.
        Assert.Equal(["T1", "T9"], left);
        source.Move(2, 0);
        source.Move(0, 2);
        source.Move(0, 1);
        // The moves turn 7, 2, 3 into 3, 7, 2, then into 7, 2, 3 again and at last into 2, 7, 3.
        Assert.Equal(["T2", "T7", "T3"], mirror);

        // Discards what the replacement and the moves reported, so that only the clearing is seen
        // below.
        Events();
        left.Clear();
        source.Clear();
        // The listeners hear a single reset, but each mapped element is still handed over, in
        // order.
        Assert.Equal(["T2", "T7", "T3"], left);
        Assert.Equal(["Reset"], Events());
        Assert.Empty(mirror);
    }

    [Fact]
    public void A_mirror_follows_changes_of_several_elements()
    {
        var source = new Batches { 1, 2, 3, 4, 5 };
        var mirror = new ObservableCollectionMapper<int, int>(source, x => -x);
        // The target index counts after the moved elements were taken out: 3, 4, 5 remain, and 1,
        // 2 go in at 3.
        source.Change([3, 4, 5, 1, 2], new(NotifyCollectionChangedAction.Move, new[] { 1, 2 }, 3, 0));
        Assert.Equal([-3, -4, -5, -1, -2], mirror);
        source.Change([1, 2, 3, 4, 5], new(NotifyCollectionChangedAction.Move, new[] { 1, 2 }, 0, 3));
        Assert.Equal([-1, -2, -3, -4, -5], mirror);
        // Two elements give way to one, so the mirror must shrink and not just overwrite place by
        // place.
        source.Change([1, 8, 4, 5], new(NotifyCollectionChangedAction.Replace, new[] { 8 }, new[] { 2, 3 }, 1));
        Assert.Equal([-1, -8, -4, -5], mirror);
        // This change carries no index, which is reported as -1, so the mirror has to append the
        // element.
        source.Change([1, 8, 4, 5, 6], new(NotifyCollectionChangedAction.Add, 6));
        Assert.Equal([-1, -8, -4, -5, -6], mirror);
    }

    [Fact]
    public void Missing_and_silent_sources_are_refused()
    {
        Assert.Throws<ArgumentNullException>("source", () => new ObservableCollectionMapper<int, int>(null!, null!));
        // The empty list reports no changes either, so the missing function is found before the
        // silent source.
        Assert.Throws<ArgumentNullException>("newItemFactory", () => new ObservableCollectionMapper<int, int>([], null!));
        Assert.Throws<ArgumentException>("source", () => new ObservableCollectionMapper<int, int>(new List<int>(), x => x));
        Assert.Throws<ArgumentNullException>("removeAction", () => new ObservableCollectionMapper<int, int>(new ObservableCollection<int>(), x => x, null!));
        Assert.Throws<ArgumentNullException>("function", () => new ObservableFilteredCollection<int>(null!, (Func<int, bool>)null!));
        Assert.Throws<ArgumentNullException>("source", () => new ObservableFilteredCollection<int>(null!, x => true));
    }

    [Fact]
    public void A_filtered_view_changes_with_its_source_and_its_source_with_it()
    {
        var source = new ObservableCollection<int> { 1, 2, 3, 4, 5, 6 };
        var view = new ObservableFilteredCollection<int>(source, x => x % 2 == 0);
        Listen(view);
        Assert.Equal([2, 4, 6], view);

        source.Add(7);
        source.Add(8);
        // The index is the place in the source; in the view 8 stands at 3.
        Assert.Equal(["Add 8 at 7", "Count"], Events());
        // An element that fails the condition still reaches the source, but the view has nothing
        // to report.
        view.Add(7);
        Assert.Empty(Events());
        view.Add(10);
        Assert.Equal(["Add 10 at -1", "Count"], Events());
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 7, 10], source);

        // 3 is in the source but hidden, so the view neither finds nor removes it.
        Assert.False(view.Remove(3));
        Assert.True(view.Remove(4));
        // Here the index is the place in the view; in the source 4 stood at 3.
        Assert.Equal(["Remove 4 at 1", "Count"], Events());
        source[0] = 12;
        source.Move(1, 0);
        // Replacing and moving in the source are not reported, and the view stays as it was: 12 is
        // even but does not appear.
        Assert.Empty(Events());
        Assert.Equal([2, 6, 8, 10], view);

        source[1] = 1;
        view.Clear();
        Assert.Equal(["Reset", "Count"], Events());
        // Clearing the view takes just the shown elements out of the source; the hidden ones stay.
        Assert.Equal([1, 3, 5, 7, 7], source);
        source.Clear();
        Assert.Equal(["Reset", "Count"], Events());
    }

    [Fact]
    public void Elements_come_and_go_with_their_properties()
    {
        Lamp first = new("hall"), second = new("stairs") { IsLit = true };
        var source = new ObservableCollection<Lamp> { first, second };
        var view = new ObservableFilteredCollection<Lamp>(source, lamp => lamp.IsLit, nameof(Lamp.IsLit));
        Listen(view);
        first.IsLit = true;
        // A lamp that begins to match is appended, so the view need not keep the order of the
        // source.
        Assert.Equal([second, first], view);
        Assert.Equal(["Add lamp at -1", "Count"], Events());
        second.IsLit = false;
        Assert.Equal(["Remove lamp at -1", "Count"], Events());

        // What has left the source must not come back, whoever removed it by an equal one, and hidden elements neither.
        view.Remove(new Lamp("hall"));
        Blink(first);
        Assert.Empty(view);
        source.Clear();
        Events();
        Blink(second);
        Assert.Empty(view);
        Assert.Empty(Events());

        // Ends with the lamp lit, so a view that still listened to it would show it again.
        static void Blink(Lamp lamp)
        {
            lamp.IsLit = false;
            lamp.IsLit = true;
        }
    }

    [Fact]
    public void A_view_of_a_view_shows_only_what_that_one_shows()
    {
        var lamp = new Lamp("hall");
        var lit = new ObservableFilteredCollection<Lamp>(new ObservableCollection<Lamp>(), known => known.IsLit);
        var view = new ObservableFilteredCollection<Lamp>(lit, _ => true);
        // The lamp passes through lit into the innermost source. It stays hidden although the
        // outer condition accepts everything, because lit does not show it yet.
        view.Add(lamp);
        Assert.Empty(view);
        lamp.IsLit = true;
        Assert.Equal([lamp], view);
        lamp.IsLit = false;
        Assert.Empty(view);
    }

    [Fact]
    public void When_a_listener_fails_all_read_the_view_anew()
    {
        var source = new ObservableCollection<int>();
        var view = new ObservableFilteredCollection<int>(source, _ => true);
        view.CollectionChanged += (_, change) =>
        {
            if (change.Action == NotifyCollectionChangedAction.Add) throw new InvalidOperationException();
        };
        // Must come after the failing listener: the exception keeps the Add from reaching this
        // one, so it hears only the Reset that follows. The failure must not reach the caller of
        // Add either.
        Listen(view);
        source.Add(1);
        Assert.Equal(["Reset", "Count"], Events());
    }

    private void Listen(INotifyCollectionChanged collection)
    {
        collection.CollectionChanged += (_, change) => events.Add(change.Action switch
        {
            NotifyCollectionChangedAction.Add => $"Add {change.NewItems![0]} at {change.NewStartingIndex}",
            NotifyCollectionChangedAction.Remove => $"Remove {change.OldItems![0]} at {change.OldStartingIndex}",
            _ => $"{change.Action}",
        });
        // Property changes are recorded for the filtered views only, so the expectations for a
        // mirror hold no Count.
        if (collection is ObservableFilteredCollection<int> or ObservableFilteredCollection<Lamp>)
            ((INotifyPropertyChanged)collection).PropertyChanged += (_, change) => events.Add(change.PropertyName!);
    }

    private string[] Events()
    {
        string[] heard = [.. events];
        events.Clear();
        return heard;
    }

    private sealed class Lamp(string place) : INotifyPropertyChanged
    {
        private readonly string place = place;

        public event PropertyChangedEventHandler? PropertyChanged;

        public bool IsLit
        {
            get;
            // Reports each assignment, even one that leaves the value as it was.
            set
            {
                field = value;
                PropertyChanged?.Invoke(this, new(nameof(IsLit)));
            }
        }

        /// <summary>
        /// Equality by place lets a test remove a lamp by a different but equal one.
        /// </summary>
        public override bool Equals(object? obj) => obj is Lamp other && other.place == place;

        public override int GetHashCode() => place.GetHashCode(StringComparison.Ordinal);

        public override string ToString() => "lamp";
    }

    /// <summary>A list that reports changes of several elements at once.</summary>
    private sealed class Batches : Collection<int>, INotifyCollectionChanged
    {
        public event NotifyCollectionChangedEventHandler? CollectionChanged;

        /// <summary>
        /// The items are the whole list after the change and have to agree with what the change
        /// describes; nothing here checks that. Writing to Items avoids any report but the one
        /// given.
        /// </summary>
        public void Change(int[] items, NotifyCollectionChangedEventArgs change)
        {
            Items.Clear();
            foreach (var item in items) Items.Add(item);
            CollectionChanged?.Invoke(this, change);
        }
    }
}
