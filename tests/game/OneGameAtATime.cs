// A process runs one game at a time, so its tests do too.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
