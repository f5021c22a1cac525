#!/usr/bin/env bash
# Installs the packages of packages.txt that this machine lacks. Sourced by ./run and ./check.
set -eu
cd "$(dirname "$0")"
missing=$(comm -23 <(sort -u packages.txt) <(dpkg-query -W -f '${db:Status-Status} ${binary:Package}\n' 2>/dev/null |
  sed -n 's/^installed \([^:]*\).*/\1/p' | sort -u))
as_root=$([ "$(id -u)" = 0 ] || echo sudo)
if [ -n "$missing" ] && ! command -v ${as_root:-true} >/dev/null; then
  echo "Some packages are missing here. As root, call this once:"
  echo "apt-get install --no-install-recommends" $missing
  exit 1
fi
if [ -n "$missing" ]; then
  echo "Installing:" $missing
  $as_root apt-get update -qq
  DEBIAN_FRONTEND=noninteractive $as_root apt-get install -y -qq --no-install-recommends $missing >/dev/null
fi
