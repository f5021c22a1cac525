#!/usr/bin/env bash
# Installs the packages of packages.txt that this machine lacks. Sourced by ./run and ./check.
set -eu
cd "$(dirname "$0")"
missing=$(comm -23 <(sort -u packages.txt) <(dpkg-query -W -f '${db:Status-Status} ${binary:Package}\n' 2>/dev/null |
  sed -n 's/^installed \([^:]*\).*/\1/p' | sort -u))
# Node.js may be there without its packages, from its makers' archive.
command -v node >/dev/null && missing=$(echo "$missing" | grep -vxE 'nodejs|npm' || true)
if [ -n "$missing" ]; then
  echo "Installing:" $missing
  as_root=$([ "$(id -u)" = 0 ] || echo sudo)
  $as_root apt-get update -qq
  DEBIAN_FRONTEND=noninteractive $as_root apt-get install -y -qq --no-install-recommends $missing >/dev/null
fi
