/*
 * Joins both directions, so that one type can be written and read back.
 */
namespace BrassKey.Game.Bridge.Records;

public interface INativeData : INativeDataWriter, INativeDataReader;
